/*
 * Draws one horizontal line, 14 units long and centred.
 */
import { createIcon } from './core/createIcon'

export const Minus = createIcon('Minus', {
  lines: 'M5 12h14',
})
