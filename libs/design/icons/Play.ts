/*
 * Draws the outline of a right-pointing triangle with rounded corners.
 */
import { createIcon } from './core/createIcon'

export const Play = createIcon('Play', {
  lines: 'M5 5a2 2 0 0 1 3.008-1.728l11.997 6.998a2 2 0 0 1 .003 3.458l-12 7a2 2 0 0 1-3.008-1.728z',
})
