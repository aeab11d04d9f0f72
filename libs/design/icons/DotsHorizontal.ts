/*
 * Draws three small rings side by side, centred on y 12.
 */
import { createIcon } from './core/createIcon'

export const DotsHorizontal = createIcon('DotsHorizontal', {
  lines:
    'M11 12a1 1 0 1 0 2 0 1 1 0 1 0-2 0zm7 0a1 1 0 1 0 2 0 1 1 0 1 0-2 0zm-14 0a1 1 0 1 0 2 0 1 1 0 1 0-2 0z',
})
