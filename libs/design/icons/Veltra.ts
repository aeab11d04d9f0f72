/*
 * Fills two slanted pieces that together form a V, without strokes.
 */
import { createIcon } from './core/createIcon'

export const Veltra = createIcon('Veltra', {
  solid: 'M1.5 4h6l6.4 16h-6zm15 0h6l-6.4 16h-.7l-2.65-6.625z',
})
