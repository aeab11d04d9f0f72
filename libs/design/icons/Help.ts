/*
 * Draws two rings, one inside the other, joined by four diagonal spokes.
 */
import { createIcon } from './core/createIcon'

export const Help = createIcon('Help', {
  lines:
    'M2 12a10 10 0 1 0 20 0 10 10 0 1 0-20 0zm2.93-7.07l4.24 4.24m5.66 0l4.24-4.24m-4.24 9.9l4.24 4.24m-9.9-4.24l-4.24 4.24m3.07-7.07a4 4 0 1 0 8 0 4 4 0 1 0-8 0z',
})
