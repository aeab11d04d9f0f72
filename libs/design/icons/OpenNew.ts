/*
 * Draws an arrow leaving a box through its open upper right corner.
 */
import { createIcon } from './core/createIcon'

export const OpenNew = createIcon('OpenNew', {
  lines: 'M15 3h6v6m-11 5l11-11m-3 10v6a2 2 0 0 1-2 2h-11a2 2 0 0 1-2-2v-11a2 2 0 0 1 2-2h6',
})
