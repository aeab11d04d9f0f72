/*
 * Draws four rounded corners whose bends point towards the centre.
 */
import { createIcon } from './core/createIcon'

export const Minimize = createIcon('Minimize', {
  lines: 'M8 3v3a2 2 0 0 1-2 2h-3m18 0h-3a2 2 0 0 1-2-2v-3m-13 13h3a2 2 0 0 1 2 2v3m8 0v-3a2 2 0 0 1 2-2h3',
})
