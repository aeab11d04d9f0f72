export * from './actions'
export * from './defaultQuotes'
export {
  APP_SHARED_REDUCER_KEY,
  appSharedReducer,
  modeToTheme,
  type AppSharedState,
  type ThemeName,
} from './reducer'
export * from './selectors'
export { useSelectorSnapshot } from './useSelectorSnapshot'
