/*
 * Draws a folded page in front of another, of which only the left and bottom edges show.
 */
import { createIcon } from './core/createIcon'

export const Files = createIcon('Files', {
  lines:
    'M15 2h-4a2 2 0 0 0-2 2v11a2 2 0 0 0 2 2h8a2 2 0 0 0 2-2v-7m-4.294-5.294a2.4 2.4 0 0 0-1.706-.706v5a1 1 0 0 0 1 1h5a2.4 2.4 0 0 0-.706-1.706zm-11.706 4.294a2 2 0 0 0-2 2v11a2 2 0 0 0 2 2h8a2 2 0 0 0 1.732-1',
})
