/*
 * Draws a circle with the outline of a smaller half circle on its right.
 */
import { createIcon } from './core/createIcon'

export const ThemeAuto = createIcon('ThemeAuto', {
  lines: 'M2 12a10 10 0 1 0 20 0 10 10 0 1 0-20 0zm10 6a6 6 0 0 0 0-12z',
})
