/*
 * Turns a switch's size, its state and the theme into the styles it is drawn with. A scale changes
 * only what is drawn, not the room the control takes in the layout, so the control lies over a
 * fixed box, and negative offsets pull it past the edges.
 */
import { isAndroid } from '@veltra/platform/os'
import { useTheme } from '../theme'
import { color } from '../tokens/colors'

export type SwitchSize = 'sm' | 'lg'

/** Fits the platform's switch, which has one size, into a box of ours. */
const METRICS = {
  sm: { width: 24, height: 16, right: -14, top: isAndroid ? -6 : -8, scale: isAndroid ? 0.59 : 0.515 },
  lg: { width: 44, height: 24, right: -4, top: isAndroid ? -2 : -4, scale: isAndroid ? 0.88 : 0.773 },
}

/**
 * Only the thumb of a switch that is off follows the theme; a selected one is grey 100 in both.
 */
const THUMB_OFF = { light: color.white.pure, dark: color.grey[500] }

export const useZimSwitchStyles = ({ selected, size }: { selected: boolean; size: SwitchSize }) => {
  const { width, height, right, top, scale } = METRICS[size]
  const theme = useTheme()
  return {
    box: { width, height },
    control: { position: 'absolute', right, top, transform: [{ scale }] } as const,
    thumbColor: selected ? color.grey[100] : THUMB_OFF[theme],
    trackColor: { false: color.grey['opacity-32'], true: color.green[300] },
  }
}
