/*
 * Draws a stem and a dot above it, inside a circle.
 */
import { createIcon } from './core/createIcon'

export const InfoCircle = createIcon('InfoCircle', {
  lines: 'M2 12a10 10 0 1 0 20 0 10 10 0 1 0-20 0zm10 4v-4m0-4h.01',
})
