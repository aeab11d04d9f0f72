/*
 * Draws three candlesticks on a rounded panel, with a clock face over the panel's lower right
 * corner.
 */
import { Circle, Path, Rect } from '../../icons/core/svg'
import type { PictureColors } from '../colors'

/**
 * Later shapes cover earlier ones, so each body hides the middle of its wick. The dim half starts
 * at 107, the clock's centre 132 minus its radius 25, and has to move with the circle.
 */
export const Futures = ({ surface, line, main, mark, positive, negative, dim }: PictureColors) => (
  <>
    <Rect x={44} y={54} width={104} height={90} rx={12} fill={surface} />
    <Path d="M66 92v40M90 80v38M114 66v36" stroke={line} strokeWidth={5} strokeLinecap="round" />
    <Rect x={59} y={102} width={14} height={22} rx={3} fill={negative} />
    <Rect x={83} y={86} width={14} height={26} rx={3} fill={positive} />
    <Rect x={107} y={72} width={14} height={24} rx={3} fill={positive} />
    <Circle cx={142} cy={132} r={25} fill={main} />
    <Path d="M142 107a25 25 0 0 1 0 50z" fill={dim} />
    <Path
      d="M142 118v14l9 7"
      fill="none"
      stroke={mark}
      strokeWidth={6}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </>
)
