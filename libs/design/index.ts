export * from './asset-icon'
export * from './badge'
export { BlurView, type BlurViewProps } from './blur'
export * from './button'
export { isConsumer, isZim } from './flavour'
export { useFontsReady } from './fonts'
export type { GroupPosition } from './groupPosition'
export * from './hooks'
export * from './input'
export * from './layout'
export * from './legal-notice'
export * from './list-item'
export * from './loading'
export * from './nav-bar'
export * from './screen'
export * from './switch'
export * from './text'
export { ThemeProvider, useTheme, type Themed, type ThemeName } from './theme'
export {
  ZIM_BOTTOM_SHEET_BACKGROUND_COLOR_DARK,
  ZIM_BOTTOM_SHEET_BACKGROUND_COLOR_LIGHT,
  ZIM_CONTAINER_BACKGROUND_COLOR_DARK,
  ZIM_CONTAINER_BACKGROUND_COLOR_LIGHT,
  ZIM_SCREEN_BACKGROUND_COLOR_DARK,
  ZIM_SCREEN_BACKGROUND_COLOR_LIGHT,
} from './tokens/colors'
export * from './touchable'
