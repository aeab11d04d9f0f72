/*
 * Draws an S curve and its bar inside a circle.
 */
import { createIcon } from './core/createIcon'

export const DollarCircle = createIcon('DollarCircle', {
  lines: 'M2 12a10 10 0 1 0 20 0 10 10 0 1 0-20 0zm14-4h-6a2 2 0 1 0 0 4h4a2 2 0 1 1 0 4h-6m4 2v-12',
})
