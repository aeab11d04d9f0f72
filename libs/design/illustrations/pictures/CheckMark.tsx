/*
 * Draws a check mark on a disc with a shaded right half. The mark comes after the shade and so
 * keeps one colour.
 */
import { Circle, Path } from '../../icons/core/svg'
import type { PictureColors } from '../colors'

export const CheckMark = ({ mark, positive, dim }: PictureColors) => (
  <>
    <Circle cx={100} cy={100} r={48} fill={positive} />
    <Path d="M100 52a48 48 0 0 1 0 96z" fill={dim} />
    <Path
      d="M78 101l15 15 30-32"
      fill="none"
      stroke={mark}
      strokeWidth={10}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </>
)
