/*
 * Draws a hooked stem on a foot, with a crossbar at y 12.
 */
import { createIcon } from './core/createIcon'

export const Gbp = createIcon('Gbp', {
  lines: 'M17 18a2 2 0 0 1-2 2h-10a3 3 0 0 0 3-3v-9a4 4 0 0 1 8 0m-10 4h7',
})
