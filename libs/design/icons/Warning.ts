/*
 * Draws a rounded triangle around a stem and a dot.
 */
import { createIcon } from './core/createIcon'

export const Warning = createIcon('Warning', {
  lines: 'M21.73 18l-8-14a2 2 0 0 0-3.48 0l-8 14a2 2 0 0 0 1.75 3h16a2 2 0 0 0 1.73-3m-9.73-9v4m0 4h.01',
})
