/*
 * Draws a large coin with a glyph, and a smaller disc at its lower left.
 */
import { Circle, Path } from '../../icons/core/svg'
import type { PictureColors } from '../colors'

/**
 * The glyph's point 12,12 lands on the coin's centre: 82 + 12 × 2 = 106 and 70 + 12 × 2 = 94.
 */
export const SpotCoin = ({ main, ink, gold, dim }: PictureColors) => (
  <>
    <Circle cx={106} cy={94} r={48} fill={gold} />
    <Path d="M106 46a48 48 0 0 1 0 96z" fill={dim} />
    <Circle cx={106} cy={94} r={36} fill="none" stroke={ink} strokeOpacity={0.24} strokeWidth={4} />
    <Path
      transform="translate(82 70) scale(2)"
      d="M1.5 4h6l6.4 16h-6zm15 0h6l-6.4 16h-.7l-2.65-6.625z"
      fill={ink}
    />
    <Circle cx={58} cy={136} r={20} fill={main} />
    <Path d="M58 116a20 20 0 0 1 0 40z" fill={dim} />
  </>
)
