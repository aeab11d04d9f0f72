/*
 * Draws a head and shoulders with a plus at the lower right.
 */
import { createIcon } from './core/createIcon'

export const UserPlus = createIcon('UserPlus', {
  lines: 'M2 21a8 8 0 0 1 13.292-6m-10.292-7a5 5 0 1 0 10 0 5 5 0 1 0-10 0zm14 8v6m3-3h-6',
})
