/*
 * Draws a ring with a handle towards the lower right.
 */
import { createIcon } from './core/createIcon'

export const Search = createIcon('Search', {
  lines: 'M21 21l-4.34-4.34m-13.66-5.66a8 8 0 1 0 16 0 8 8 0 1 0-16 0z',
})
