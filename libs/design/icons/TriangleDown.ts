/*
 * Fills a rounded triangle pointing down; without line data, no stroke is drawn.
 */
import { createIcon } from './core/createIcon'

export const TriangleDown = createIcon('TriangleDown', {
  solid: 'M7.7 9h8.6a1 1 0 0 1 .74 1.67l-4.3 4.75a1 1 0 0 1-1.48 0l-4.3-4.75a1 1 0 0 1 .74-1.67z',
})
