/*
 * Draws a curve open to the right, crossed by two bars.
 */
import { createIcon } from './core/createIcon'

export const Euro = createIcon('Euro', {
  lines: 'M4 10h12m-12 4h9m6-8a7.7 7.7 0 0 0-5.2-2 7.9 7.9 0 0 0-7.8 8c0 4.4 3.5 8 7.8 8 2 0 3.8-.8 5.2-2',
})
