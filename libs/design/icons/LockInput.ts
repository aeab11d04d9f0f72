/*
 * Draws a wide rounded box holding three dots in a row.
 */
import { createIcon } from './core/createIcon'

export const LockInput = createIcon('LockInput', {
  lines:
    'M4 6h16a2 2 0 0 1 2 2v8a2 2 0 0 1-2 2h-16a2 2 0 0 1-2-2v-8a2 2 0 0 1 2-2zm8 6h.01m4.99 0h.01m-10.01 0h.01',
})
