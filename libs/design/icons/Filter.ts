/*
 * Draws three centred lines that narrow downwards: 20, 12 and 6 units.
 */
import { createIcon } from './core/createIcon'

export const Filter = createIcon('Filter', {
  lines: 'M2 5h20m-16 7h12m-9 7h6',
})
