/*
 * Draws a ring of radius 4 with eight rays, each about 2 units long.
 */
import { createIcon } from './core/createIcon'

export const Sun = createIcon('Sun', {
  lines:
    'M8 12a4 4 0 1 0 8 0 4 4 0 1 0-8 0zm4-10v2m0 16v2m-7.07-17.07l1.41 1.41m11.32 11.32l1.41 1.41m-17.07-7.07h2m16 0h2m-15.66 5.66l-1.41 1.41m14.14-14.14l-1.41 1.41',
})
