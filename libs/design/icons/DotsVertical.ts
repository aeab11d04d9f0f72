/*
 * Draws three small rings in a column, centred on x 12.
 */
import { createIcon } from './core/createIcon'

export const DotsVertical = createIcon('DotsVertical', {
  lines:
    'M11 12a1 1 0 1 0 2 0 1 1 0 1 0-2 0zm0-7a1 1 0 1 0 2 0 1 1 0 1 0-2 0zm0 14a1 1 0 1 0 2 0 1 1 0 1 0-2 0z',
})
