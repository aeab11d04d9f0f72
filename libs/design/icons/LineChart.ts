/*
 * Draws a rising line with one dip in the middle.
 */
import { createIcon } from './core/createIcon'

export const LineChart = createIcon('LineChart', {
  lines: 'M3 17l6-6 4 4 8-9',
})
