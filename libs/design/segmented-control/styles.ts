/*
 * Turns size, tone and selection into the looks of the strip, its options and the highlight. The
 * strip and the options read the same row of sizes, so their corners match. Colours are stored as
 * light and dark pairs, and the current theme picks one of them.
 */
import { ICON_SIZE } from '../icons/core/constants'
import type { TextTone, TextType } from '../text'
import { useTheme, type Themed } from '../theme'
import { color } from '../tokens/colors'
import { borderRadius, spacing } from '../tokens/metrics'

const { green, grey, purple, red } = color

export type SegmentedControlSize = 'sm' | 'md'
/**
 * A new tone needs an entry in `HIGHLIGHT` and `ICON`, and must also be a valid `TextTone`, as the
 * label takes it over directly.
 */
export type SegmentedControlTone = 'primary' | 'positive' | 'negative'

const SIZES: Record<SegmentedControlSize, { borderRadius: number; type: TextType; iconSize: number }> = {
  sm: { borderRadius: borderRadius[4], type: 'label3', iconSize: ICON_SIZE.xs },
  md: { borderRadius: borderRadius[5], type: 'label1', iconSize: ICON_SIZE.sm },
}

const HIGHLIGHT: Record<SegmentedControlTone, Themed<string>> = {
  primary: { light: purple['opacity-16'], dark: grey['opacity-24'] },
  positive: { light: green['opacity-8'], dark: green['opacity-24'] },
  negative: { light: red['opacity-8'], dark: red['opacity-24'] },
}

const ICON: Record<SegmentedControlTone | 'inactive', Themed<string>> = {
  primary: { light: purple[500], dark: grey[50] },
  positive: { light: green[600], dark: green[200] },
  negative: { light: red[600], dark: red[300] },
  inactive: { light: grey[700], dark: grey[500] },
}

export const useSegmentedControlStyle = ({ size }: { size: SegmentedControlSize }) => ({
  borderRadius: SIZES[size].borderRadius,
  backgroundColor: grey['opacity-12'],
})

interface ItemLook {
  size: SegmentedControlSize
  active: boolean
  tone: SegmentedControlTone
}

export const useSegmentedControlItemStyles = ({ size, active, tone }: ItemLook) => {
  // Only the corner radius is left in `box`. Another field added to `SIZES` would end up in the
  // option's style unless it is taken out here too.
  const { type, iconSize, ...box } = SIZES[size]
  // An option's tone shows only while it is selected: a `negative` one has a `neutral` label until
  // then.
  const labelTone: TextTone = active ? tone : 'neutral'
  return {
    box: { ...box, paddingHorizontal: spacing[4], paddingVertical: spacing[3] },
    label: { type, tone: labelTone },
    icon: { size: iconSize, color: ICON[active ? tone : 'inactive'][useTheme()] },
  }
}

/** The colour of the highlight by the tone of the selected option. */
export const useSegmentedControlBackgroundStyles = (tone: SegmentedControlTone) => HIGHLIGHT[tone][useTheme()]
