/*
 * Draws a coin with a percent sign, and a badge with an up arrow over its upper right. The coin's
 * shade comes before the sign, so the sign has the same ink on both halves.
 */
import { Circle, Path } from '../../icons/core/svg'
import type { PictureColors } from '../colors'

export const Earn = ({ mark, ink, gold, positive, dim }: PictureColors) => (
  <>
    <Circle cx={94} cy={106} r={46} fill={gold} />
    <Path d="M94 60a46 46 0 0 1 0 92z" fill={dim} />
    <Path d="M110 88l-32 36" stroke={ink} strokeWidth={8} strokeLinecap="round" />
    <Circle cx={79} cy={92} r={7} fill="none" stroke={ink} strokeWidth={6} />
    <Circle cx={109} cy={120} r={7} fill="none" stroke={ink} strokeWidth={6} />
    <Circle cx={142} cy={68} r={23} fill={positive} />
    <Path
      d="M142 79V58M133 66l9-9 9 9"
      fill="none"
      stroke={mark}
      strokeWidth={6}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </>
)
