/*
 * Draws the four rounded corners of a square, without its sides.
 */
import { createIcon } from './core/createIcon'

export const Maximize = createIcon('Maximize', {
  lines: 'M8 3h-3a2 2 0 0 0-2 2v3m18 0v-3a2 2 0 0 0-2-2h-3m-13 13v3a2 2 0 0 0 2 2h3m8 0h3a2 2 0 0 0 2-2v-3',
})
