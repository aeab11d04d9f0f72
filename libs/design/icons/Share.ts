/*
 * Draws an arrow rising out of a tray with an open top.
 */
import { createIcon } from './core/createIcon'

export const Share = createIcon('Share', {
  lines: 'M12 2v13m4-9l-4-4-4 4m-4 6v8a2 2 0 0 0 2 2h12a2 2 0 0 0 2-2v-8',
})
