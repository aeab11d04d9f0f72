/*
 * Draws a globe with grid lines and a map pin over its upper right part.
 */
import { Circle, Path } from '../../icons/core/svg'
import type { PictureColors } from '../colors'

/**
 * The pin comes last to cover the grid; its tip at 134,98 lies inside the disc.
 */
export const Globe = ({ main, soft, ink, gold, dim }: PictureColors) => (
  <>
    <Circle cx={100} cy={102} r={50} fill={main} />
    <Path d="M100 52a50 50 0 0 1 0 100z" fill={dim} />
    <Path
      d="M100 54c-28 26-28 70 0 96M100 54c28 26 28 70 0 96M52 102h96M60 78h80M60 126h80"
      fill="none"
      stroke={soft}
      strokeWidth={4}
      strokeLinecap="round"
    />
    <Path d="M134 98c-14-16-20-24-20-34a20 20 0 0 1 40 0c0 10-6 18-20 34z" fill={gold} />
    <Circle cx={134} cy={64} r={7} fill={ink} />
  </>
)
