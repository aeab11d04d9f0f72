/*
 * Draws an arrow pointing up, above a tray with rounded corners.
 */
import { createIcon } from './core/createIcon'

export const Upload = createIcon('Upload', {
  lines: 'M12 3v12m5-7l-5-5-5 5m14 7v4a2 2 0 0 1-2 2h-14a2 2 0 0 1-2-2v-4',
})
