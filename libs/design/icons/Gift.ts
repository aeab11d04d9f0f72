/*
 * Draws a box under a wider lid, with a ribbon down the middle and two bow loops on top.
 */
import { createIcon } from './core/createIcon'

export const Gift = createIcon('Gift', {
  lines:
    'M12 7v14m8-10v8a2 2 0 0 1-2 2h-12a2 2 0 0 1-2-2v-8m3.5-4a1 1 0 0 1 0-5 4.8 8 0 0 1 4.5 5 4.8 8 0 0 1 4.5-5 1 1 0 0 1 0 5m-12.5 0h16a1 1 0 0 1 1 1v2a1 1 0 0 1-1 1h-16a1 1 0 0 1-1-1v-2a1 1 0 0 1 1-1z',
})
