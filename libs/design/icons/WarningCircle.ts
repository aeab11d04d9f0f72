/*
 * Draws a stem above a dot, inside a circle.
 */
import { createIcon } from './core/createIcon'

export const WarningCircle = createIcon('WarningCircle', {
  lines: 'M2 12a10 10 0 1 0 20 0 10 10 0 1 0-20 0zm10-4l0 4m0 4l.01 0',
})
