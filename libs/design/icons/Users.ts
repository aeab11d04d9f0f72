/*
 * Draws one whole person and the visible edge of another behind.
 */
import { createIcon } from './core/createIcon'

export const Users = createIcon('Users', {
  lines: 'M18 21a8 8 0 0 0-16 0m3-13a5 5 0 1 0 10 0 5 5 0 1 0-10 0zm17 12c0-3.37-2-6.5-4-8a5 5 0 0 0-.45-8.3',
})
