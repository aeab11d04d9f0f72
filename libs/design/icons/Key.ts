/*
 * Draws a key with a stepped shaft at the lower left and a tiny hole in its round head.
 */
import { createIcon } from './core/createIcon'

export const Key = createIcon('Key', {
  lines:
    'M2.586 17.414a2 2 0 0 0-.586 1.414v2.172a1 1 0 0 0 1 1h3a1 1 0 0 0 1-1v-1a1 1 0 0 1 1-1h1a1 1 0 0 0 1-1v-1a1 1 0 0 1 1-1h.172a2 2 0 0 0 1.414-.586l.814-.814a6.5 6.5 0 1 0-4-4zm13.414-9.914a.5 .5 0 1 0 1 0 .5 .5 0 1 0-1 0z',
})
