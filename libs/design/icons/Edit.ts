/*
 * Draws a slanted pencil, with a short line across its upper end.
 */
import { createIcon } from './core/createIcon'

export const Edit = createIcon('Edit', {
  lines:
    'M21.174 6.812a1 1 0 0 0-3.986-3.987l-13.346 13.349a2 2 0 0 0-.5 .83l-1.321 4.352a.5 .5 0 0 0 .623 .622l4.353-1.32a2 2 0 0 0 .83-.497zm-6.174-1.812l4 4',
})
