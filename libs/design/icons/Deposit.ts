/*
 * Draws an arrow pointing down at a baseline, in strokes.
 */
import { createIcon } from './core/createIcon'

export const Deposit = createIcon('Deposit', {
  lines: 'M12 17v-14m-6 8l6 6 6-6m1 10h-14',
})
