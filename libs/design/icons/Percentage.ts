/*
 * Draws a slash between two rings of radius 2.5.
 */
import { createIcon } from './core/createIcon'

export const Percentage = createIcon('Percentage', {
  lines:
    'M19 5l-14 14m-1-12.5a2.5 2.5 0 1 0 5 0 2.5 2.5 0 1 0-5 0zm11 11a2.5 2.5 0 1 0 5 0 2.5 2.5 0 1 0-5 0z',
})
