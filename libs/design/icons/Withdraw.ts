/*
 * Draws an arrow pointing up, away from a baseline below it.
 */
import { createIcon } from './core/createIcon'

export const Withdraw = createIcon('Withdraw', {
  lines: 'M18 9l-6-6-6 6m6-6v14m-7 4h14',
})
