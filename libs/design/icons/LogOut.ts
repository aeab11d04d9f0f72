/*
 * Draws an arrow leaving a frame that is open on the right.
 */
import { createIcon } from './core/createIcon'

export const LogOut = createIcon('LogOut', {
  lines: 'M16 17l5-5-5-5m5 5h-12m0 9h-4a2 2 0 0 1-2-2v-14a2 2 0 0 1 2-2h4',
})
