/*
 * Draws a ring, a quarter arc on it and a two-part glyph in the middle; nothing here moves by
 * itself.
 */
import { Circle, Path } from '../../icons/core/svg'
import type { PictureColors } from '../colors'

export const Loader = ({ main, track }: PictureColors) => (
  <>
    <Circle cx={100} cy={100} r={52} fill="none" stroke={track} strokeWidth={9} />
    <Path d="M100 48a52 52 0 0 1 52 52" fill="none" stroke={main} strokeWidth={9} strokeLinecap="round" />
    <Path
      transform="translate(70 70) scale(2.5)"
      d="M1.5 4h6l6.4 16h-6zm15 0h6l-6.4 16h-.7l-2.65-6.625z"
      fill={main}
    />
  </>
)
