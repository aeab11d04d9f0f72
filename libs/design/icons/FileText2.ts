/*
 * Draws a page with a folded corner and three text lines, the first one short.
 */
import { createIcon } from './core/createIcon'

export const FileText2 = createIcon('FileText2', {
  lines:
    'M6 22a2 2 0 0 1-2-2v-16a2 2 0 0 1 2-2h8a2.4 2.4 0 0 1 1.704 .706l3.588 3.588a2.4 2.4 0 0 1 .708 1.706v12a2 2 0 0 1-2 2zm8-20v5a1 1 0 0 0 1 1h5m-10 1h-2m8 4h-8m8 4h-8',
})
