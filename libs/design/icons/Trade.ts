/*
 * Draws two upright arrows, the left one down, the right one up.
 */
import { createIcon } from './core/createIcon'

export const Trade = createIcon('Trade', {
  lines: 'M3 16l4 4 4-4m-4 4v-16m14 4l-4-4-4 4m4-4v16',
})
