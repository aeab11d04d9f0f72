/*
 * Draws a hooked curve above a dot, inside a circle.
 */
import { createIcon } from './core/createIcon'

export const QuestionMarkCircle = createIcon('QuestionMarkCircle', {
  lines: 'M2 12a10 10 0 1 0 20 0 10 10 0 1 0-20 0zm7-2.5a3 2.5 0 0 1 6 0c0 2-2 2-3 3.5m0 4h.01',
})
