/*
 * Draws a bell with a badge at its upper right.
 */
import { Circle, Path } from '../../icons/core/svg'
import type { PictureColors } from '../colors'

/**
 * The body's stroke of 8 adds 4 outside its outline, so the dim half starts at 54 instead of 58.
 * The body also covers the lower part of the knob.
 */
export const Notifications = ({ main, soft, mark, gold, negative, dim }: PictureColors) => (
  <>
    <Circle cx={100} cy={54} r={8} fill={soft} />
    <Path d="M84 136a16 16 0 0 0 32 0z" fill={gold} />
    <Path
      d="M100 58a32 32 0 0 1 32 32v20l12 18H56l12-18V90a32 32 0 0 1 32-32z"
      fill={main}
      stroke={main}
      strokeWidth={8}
      strokeLinejoin="round"
    />
    <Path d="M100 54a36 36 0 0 1 36 36v19l11 17a4 4 0 0 1-3 6h-44z" fill={dim} />
    <Circle cx={136} cy={70} r={17} fill={negative} />
    <Path d="M136 63v14" stroke={mark} strokeWidth={6} strokeLinecap="round" />
  </>
)
