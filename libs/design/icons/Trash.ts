/*
 * Draws a bin with a lid, a handle and two slats.
 */
import { createIcon } from './core/createIcon'

export const Trash = createIcon('Trash', {
  lines:
    'M10 11v6m4-6v6m5-11v14a2 2 0 0 1-2 2h-10a2 2 0 0 1-2-2v-14m-2 0h18m-13 0v-2a2 2 0 0 1 2-2h4a2 2 0 0 1 2 2v2',
})
