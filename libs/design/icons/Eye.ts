/*
 * Draws an almond-shaped outline around a ring of radius 3.
 */
import { createIcon } from './core/createIcon'

export const Eye = createIcon('Eye', {
  lines:
    'M2.062 12.348a1 1 0 0 1 0-.696 10.75 10.75 0 0 1 19.876 0 1 1 0 0 1 0 .696 10.75 10.75 0 0 1-19.876 0m6.938-.348a3 3 0 1 0 6 0 3 3 0 1 0-6 0z',
})
