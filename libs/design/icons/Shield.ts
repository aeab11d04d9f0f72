/*
 * Draws the outline of a shield, raised in the middle of its top and tapering downwards.
 */
import { createIcon } from './core/createIcon'

export const Shield = createIcon('Shield', {
  lines:
    'M20 13c0 5-3.5 7.5-7.66 8.95a1 1 0 0 1-.67-.01c-4.17-1.44-7.67-3.94-7.67-8.94v-7a1 1 0 0 1 1-1c2 0 4.5-1.2 6.24-2.72a1.17 1.17 0 0 1 1.52 0c1.75 1.53 4.24 2.72 6.24 2.72a1 1 0 0 1 1 1z',
})
