/*
 * Draws a star with a shaded right half. The stroke, in the fill's colour, rounds the points and
 * adds 6 units around them.
 */
import { Path } from '../../icons/core/svg'
import type { PictureColors } from '../colors'

export const Favorites = ({ gold, dim }: PictureColors) => (
  <>
    <Path
      d="M100 58L113.5 85.4L143.7 89.8L121.9 111.1L127 141.2L100 127L73 141.2L78.1 111.1L56.3 89.8L86.5 85.4z"
      fill={gold}
      stroke={gold}
      strokeWidth={12}
      strokeLinejoin="round"
    />
    <Path d="M100 58L113.5 85.4L143.7 89.8L121.9 111.1L127 141.2L100 127z" fill={dim} />
  </>
)
