/*
 * Draws the two-part glyph alone; its point 12,12 lands on 100,100, since 10 + 12 × 7.5 = 100.
 */
import { Path } from '../../icons/core/svg'
import type { PictureColors } from '../colors'

export const Mark = ({ main }: PictureColors) => (
  <>
    <Path
      transform="translate(10 10) scale(7.5)"
      d="M1.5 4h6l6.4 16h-6zm15 0h6l-6.4 16h-.7l-2.65-6.625z"
      fill={main}
    />
  </>
)
