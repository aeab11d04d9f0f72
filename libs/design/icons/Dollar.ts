/*
 * Draws an S curve with a vertical bar through it.
 */
import { createIcon } from './core/createIcon'

export const Dollar = createIcon('Dollar', {
  lines: 'M12 3v18m5-16h-7.5a1 1 0 0 0 0 7h5a1 1 0 0 1 0 7h-8.5',
})
