/*
 * Looks up the measures of a pill by its size and its text colour by the theme in force; it is a
 * hook, to be called while rendering.
 */
import { useTheme } from '../theme'
import { color } from '../tokens/colors'
import { borderRadius, spacing } from '../tokens/metrics'

export type PillSize = 'sm' | 'md' | 'lg'

const TEXT = { light: color.purple[500], dark: color.purple[300] }

/**
 * One object serves both `md` and `lg`, so a change here alters both sizes.
 */
const LARGE = {
  paddingHorizontal: spacing[4],
  paddingVertical: spacing[3],
  borderRadius: borderRadius[5],
  closeMarginStart: 6,
}

const SIZES = {
  sm: {
    paddingHorizontal: spacing[3],
    paddingVertical: spacing[2],
    borderRadius: borderRadius[4],
    closeMarginStart: spacing[2],
  },
  md: LARGE,
  lg: LARGE,
}

export const usePillStyles = ({ size }: { size: PillSize }) => ({
  ...SIZES[size],
  textColor: TEXT[useTheme()],
})
