/*
 * Draws a closed padlock with four dots in a row on its body.
 */
import { Circle, Path, Rect } from '../../icons/core/svg'
import type { PictureColors } from '../colors'

/**
 * The shackle is painted first and ends at 88, so the body, which starts at 82, hides its open
 * ends.
 */
export const StaticTfa = ({ main, soft, mark, dim }: PictureColors) => (
  <>
    <Path d="M78 88V70a22 22 0 0 1 44 0v18" fill="none" stroke={soft} strokeWidth={11} />
    <Rect x={46} y={82} width={108} height={58} rx={14} fill={main} />
    <Path d="M100 82h40a14 14 0 0 1 14 14v30a14 14 0 0 1-14 14h-40z" fill={dim} />
    <Circle cx={70} cy={111} r={7} fill={mark} />
    <Circle cx={90} cy={111} r={7} fill={mark} />
    <Circle cx={110} cy={111} r={7} fill={mark} />
    <Circle cx={130} cy={111} r={7} fill={mark} />
  </>
)
