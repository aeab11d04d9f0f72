/*
 * Draws a laptop with a check badge on its screen and a phone over its right side.
 */
import { Circle, Path, Rect } from '../../icons/core/svg'
import type { PictureColors } from '../colors'

/**
 * Later shapes cover earlier ones, so the phone comes last. Its body is painted twice, in main and
 * then in dim, which sets it off from the laptop in the same colour.
 */
export const ApproveNewDevice = ({ surface, line, main, soft, mark, positive, dim }: PictureColors) => (
  <>
    <Rect x={44} y={58} width={96} height={70} rx={10} fill={main} />
    <Rect x={52} y={66} width={80} height={54} rx={4} fill={surface} />
    <Rect x={34} y={128} width={116} height={10} rx={5} fill={soft} />
    <Circle cx={86} cy={93} r={17} fill={positive} />
    <Path
      d="M78 93l6 6 10-12"
      fill="none"
      stroke={mark}
      strokeWidth={5}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
    <Rect x={120} y={86} width={42} height={68} rx={10} fill={main} />
    <Rect x={120} y={86} width={42} height={68} rx={10} fill={dim} />
    <Rect x={126} y={93} width={30} height={48} rx={4} fill={surface} />
    <Path d="M135 108h12M135 119h12" stroke={line} strokeWidth={5} strokeLinecap="round" />
  </>
)
