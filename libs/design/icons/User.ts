/*
 * Draws a round head above an open arc for the shoulders.
 */
import { createIcon } from './core/createIcon'

export const User = createIcon('User', {
  lines: 'M7 8a5 5 0 1 0 10 0 5 5 0 1 0-10 0zm13 13a8 8 0 0 0-16 0',
})
