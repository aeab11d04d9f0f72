/*
 * Draws two crossing lines, each 14 units long, centred on 12,12.
 */
import { createIcon } from './core/createIcon'

export const Plus = createIcon('Plus', {
  lines: 'M12 5v14M5 12h14',
})
