/*
 * Draws a rising zigzag that ends in an arrowhead.
 */
import { createIcon } from './core/createIcon'

export const LineChartUp = createIcon('LineChartUp', {
  lines: 'M16 7h6v6m0-6l-8.5 8.5-5-5-6.5 6.5',
})
