/*
 * Draws a stem under a dot; round caps make the 0.01-unit line visible.
 */
import { createIcon } from './core/createIcon'

export const Info = createIcon('Info', {
  lines: 'M12 11v7m0-11.5h.01',
})
