/*
 * Draws a page with a folded corner and three bars, 1, 6 and 3 units high.
 */
import { createIcon } from './core/createIcon'

export const FileChart = createIcon('FileChart', {
  lines:
    'M6 22a2 2 0 0 1-2-2v-16a2 2 0 0 1 2-2h8a2.4 2.4 0 0 1 1.704 .706l3.588 3.588a2.4 2.4 0 0 1 .708 1.706v12a2 2 0 0 1-2 2zm8-20v5a1 1 0 0 0 1 1h5m-12 10v-1m4 1v-6m4 6v-3',
})
