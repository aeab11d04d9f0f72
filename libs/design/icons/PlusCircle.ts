/*
 * Draws a plus, 8 units across, inside a circle.
 */
import { createIcon } from './core/createIcon'

export const PlusCircle = createIcon('PlusCircle', {
  lines: 'M2 12a10 10 0 1 0 20 0 10 10 0 1 0-20 0zm6 0h8m-4-4v8',
})
