/*
 * Draws two level arrows, the upper one right, the lower one left.
 */
import { createIcon } from './core/createIcon'

export const Transfer = createIcon('Transfer', {
  lines: 'M16 3l4 4-4 4m4-4h-16m4 14l-4-4 4-4m-4 4h16',
})
