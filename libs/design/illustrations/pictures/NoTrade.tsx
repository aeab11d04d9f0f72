/*
 * Draws three candlesticks in one colour, with a disc of two opposite arrows over the panel's
 * lower right corner.
 */
import { Circle, Path, Rect } from '../../icons/core/svg'
import type { PictureColors } from '../colors'

/**
 * Wicks and bodies both take `line`, so no candle reads as a rise or a fall. The dim half repeats
 * the disc's centre and radius.
 */
export const NoTrade = ({ surface, line, main, mark, dim }: PictureColors) => (
  <>
    <Rect x={44} y={54} width={104} height={90} rx={12} fill={surface} />
    <Path d="M68 72v52M94 82v40M120 68v44" stroke={line} strokeWidth={5} strokeLinecap="round" />
    <Rect x={61} y={82} width={14} height={30} rx={3} fill={line} />
    <Rect x={87} y={92} width={14} height={20} rx={3} fill={line} />
    <Rect x={113} y={78} width={14} height={24} rx={3} fill={line} />
    <Circle cx={142} cy={132} r={25} fill={main} />
    <Path d="M142 107a25 25 0 0 1 0 50z" fill={dim} />
    <Path
      d="M131 127h22l-6-6M153 138h-22l6 6"
      fill="none"
      stroke={mark}
      strokeWidth={5}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </>
)
