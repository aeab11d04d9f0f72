/*
 * Draws a ring with a handle, and a plus inside it.
 */
import { createIcon } from './core/createIcon'

export const SearchPlus = createIcon('SearchPlus', {
  lines: 'M3 11a8 8 0 1 0 16 0 8 8 0 1 0-16 0zm18 10l-4.35-4.35m-5.65-8.65l0 6m-3-3l6 0',
})
