/*
 * Draws a zigzag line above an L-shaped axis with a rounded corner.
 */
import { createIcon } from './core/createIcon'

export const LineChartAxis = createIcon('LineChartAxis', {
  lines: 'M3 3v16a2 2 0 0 0 2 2h16m-2-12l-5 5-4-4-3 3',
})
