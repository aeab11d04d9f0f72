/*
 * Draws a whole layer above the front edges of two more, which stop short to leave room for a
 * minus.
 */
import { createIcon } from './core/createIcon'

export const Unstake = createIcon('Unstake', {
  lines:
    'M12.83 2.18a2 2 0 0 0-1.66 0l-8.57 3.9a1 1 0 0 0 0 1.83l8.58 3.91a2 2 0 0 0 .83 .18 2 2 0 0 0 .83-.18l8.58-3.9a1 1 0 0 0 0-1.831zm3.17 14.82h6m-20-5a1 1 0 0 0 .58 .91l8.6 3.91a2 2 0 0 0 .825 .178m-10.005 .002a1 1 0 0 0 .58 .91l8.6 3.91a2 2 0 0 0 1.65 0l2.116-.962',
})
