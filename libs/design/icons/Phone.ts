/*
 * Draws an upright rounded rectangle with a dot near its bottom.
 */
import { createIcon } from './core/createIcon'

export const Phone = createIcon('Phone', {
  lines: 'M8 2h8a2 2 0 0 1 2 2v16a2 2 0 0 1-2 2h-8a2 2 0 0 1-2-2v-16a2 2 0 0 1 2-2zm4 16h.01',
})
