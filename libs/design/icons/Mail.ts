/*
 * Draws a rounded envelope whose flap is a shallow V.
 */
import { createIcon } from './core/createIcon'

export const Mail = createIcon('Mail', {
  lines:
    'M22 7l-8.991 5.727a2 2 0 0 1-2.009 0l-9-5.727m2-3h16a2 2 0 0 1 2 2v12a2 2 0 0 1-2 2h-16a2 2 0 0 1-2-2v-12a2 2 0 0 1 2-2z',
})
