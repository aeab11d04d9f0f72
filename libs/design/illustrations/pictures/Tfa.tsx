/*
 * Draws a phone with three dots and a line on its screen, and a check mark in a disc at its edge.
 */
import { Circle, Path, Rect } from '../../icons/core/svg'
import type { PictureColors } from '../colors'

/**
 * The dim half is painted before the screen, so it shades only the frame. The disc is centred on
 * the phone's right edge, 66 + 68 = 134.
 */
export const Tfa = ({ surface, line, main, mark, positive, dim }: PictureColors) => (
  <>
    <Rect x={66} y={44} width={68} height={112} rx={14} fill={main} />
    <Path d="M100 44h20a14 14 0 0 1 14 14v84a14 14 0 0 1-14 14h-20z" fill={dim} />
    <Rect x={74} y={54} width={52} height={84} rx={6} fill={surface} />
    <Circle cx={86} cy={82} r={5} fill={main} />
    <Circle cx={100} cy={82} r={5} fill={main} />
    <Circle cx={114} cy={82} r={5} fill={main} />
    <Path d="M86 100h28" stroke={line} strokeWidth={6} strokeLinecap="round" />
    <Circle cx={134} cy={128} r={20} fill={positive} />
    <Path
      d="M126 128l6 6 11-12"
      fill="none"
      stroke={mark}
      strokeWidth={5}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </>
)
