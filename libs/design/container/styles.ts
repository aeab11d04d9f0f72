import { memoizeStyle } from '../memoizeStyle'
import { useTheme, type Themed, type ThemeName } from '../theme'
import { ZIM_CONTAINER_BACKGROUND_COLOR_DARK, ZIM_CONTAINER_BACKGROUND_COLOR_LIGHT } from '../tokens/colors'
import { borderRadius, spacing } from '../tokens/metrics'
import type { Shadow } from './ShadowView'

export type ContainerPadding = 'none' | 'sm' | 'md' | 'lg' | 'xl'
export type Elevation = '2' | '4'

const PADDING: Record<ContainerPadding, number> = {
  none: 0,
  sm: spacing[4],
  md: spacing[5],
  lg: spacing[6],
  xl: spacing[7],
}

const BACKGROUND = { light: ZIM_CONTAINER_BACKGROUND_COLOR_LIGHT, dark: ZIM_CONTAINER_BACKGROUND_COLOR_DARK }

const drop = (y: number, blur: number, opacity: number): Shadow => ({
  type: 'dropShadow',
  x: 0,
  y,
  blur,
  spread: 0,
  color: `rgba(13, 13, 18, ${opacity})`,
})

/** How far a shadow shows beyond its container at most: offset and blur of the highest elevation. */
export const SHADOW_REACH = 16

// On a dark screen only a dense shadow shows.
const SHADOWS: Record<Elevation, Themed<Shadow>> = {
  2: { light: drop(2, 8, 0.08), dark: drop(2, 8, 0.4) },
  4: { light: drop(4, 12, 0.12), dark: drop(4, 12, 0.56) },
}

export const useContainerBackgroundColor = () => BACKGROUND[useTheme()]

/** Nothing for a surface that lies flat. */
export const useContainerShadow = ({ elevation }: { elevation?: Elevation }) => {
  const theme = useTheme()
  return elevation && SHADOWS[elevation][theme]
}

const getContainerStyle = memoizeStyle(
  ({ theme, paddingSize }: { theme: ThemeName; paddingSize: ContainerPadding }) => ({
    backgroundColor: BACKGROUND[theme],
    borderRadius: borderRadius[7],
    padding: PADDING[paddingSize],
  }),
)

/** For components that draw the surface of a container themselves. */
export const useContainerStyle = (paddingSize: ContainerPadding = 'sm') =>
  getContainerStyle({ theme: useTheme(), paddingSize })
