/*
 * Draws an arrow pointing down into an open tray. The arrow's stroke adds 4 units around its fill,
 * so the shade starts at y 46 rather than 50.
 */
import { Path } from '../../icons/core/svg'
import type { PictureColors } from '../colors'

export const Deposit = ({ main, soft, dim }: PictureColors) => (
  <>
    <Path
      d="M50 112v22a14 14 0 0 0 14 14h72a14 14 0 0 0 14-14v-22"
      fill="none"
      stroke={soft}
      strokeWidth={12}
      strokeLinecap="round"
    />
    <Path
      d="M90 50h20v40h18l-28 32-28-32h18z"
      fill={main}
      stroke={main}
      strokeWidth={8}
      strokeLinejoin="round"
    />
    <Path d="M100 46h10a4 4 0 0 1 4 4v36h14a4 4 0 0 1 3 6.6l-31 35z" fill={dim} />
  </>
)
