import type { Ref } from 'react'
import { color } from '../tokens/colors'

export const LABEL_COLOR = { light: color.grey[700], dark: color.grey[500] }

/** In milliseconds, from one place to the other. */
export const LABEL_DURATION = 150

/** Of the field: in points, and how much larger than usual the user wants texts. */
type LabelSizes = { minHeight: number; top: number; fontScale: number }

/** In the middle of the field, and raised above its text. */
export const toLabelPlaces = ({ minHeight, top, fontScale }: LabelSizes) => [
  { fontSize: 16, lineHeight: 22, top: (minHeight - 22 * fontScale) / 2 },
  { fontSize: 12, lineHeight: 16, top },
]

export type FloatingLabelHandle = { setRaised: (isRaised: boolean) => void }

export type FloatingLabelProps = LabelSizes & {
  ref?: Ref<FloatingLabelHandle>
  children: string
  /** Where it starts; from then on it moves by its handle. */
  isRaisedAtFirst: boolean
}
