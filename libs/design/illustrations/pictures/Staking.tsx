/*
 * Draws a plant with two leaves growing out of three stacked bars.
 */
import { Path, Rect } from '../../icons/core/svg'
import type { PictureColors } from '../colors'

/**
 * The left leaf is drawn twice, the second time in `dim` to shade it. The stem ends at 98, where
 * the top bar, painted later from 96 on, hides its foot.
 */
export const Staking = ({ main, soft, positive, dim }: PictureColors) => (
  <>
    <Path d="M100 98V68" stroke={positive} strokeWidth={7} strokeLinecap="round" />
    <Path d="M100 74c0-18 12-28 32-28 0 18-12 28-32 28z" fill={positive} />
    <Path d="M100 86c0-15-11-24-28-24 0 15 11 24 28 24z" fill={positive} />
    <Path d="M100 86c0-15-11-24-28-24 0 15 11 24 28 24z" fill={dim} />
    <Rect x={56} y={96} width={84} height={18} rx={9} fill={main} />
    <Rect x={62} y={114} width={84} height={18} rx={9} fill={soft} />
    <Rect x={54} y={132} width={84} height={18} rx={9} fill={main} />
    <Path
      d="M100 96h31a9 9 0 0 1 0 18h-31zM104 114h33a9 9 0 0 1 0 18h-33zM96 132h33a9 9 0 0 1 0 18H96z"
      fill={dim}
    />
  </>
)
