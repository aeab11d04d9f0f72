/*
 * Draws two level arrows, the upper one left, the lower one right.
 */
import { createIcon } from './core/createIcon'

export const Transfer2 = createIcon('Transfer2', {
  lines: 'M8 3l-4 4 4 4m-4-4h16m-4 14l4-4-4-4m4 4h-16',
})
