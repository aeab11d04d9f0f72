/*
 * Draws three rounded corner squares and loose strokes between them; those only 0.01 long show as
 * dots through their round caps.
 */
import { createIcon } from './core/createIcon'

export const QrCode = createIcon('QrCode', {
  lines:
    'M4 3h3a1 1 0 0 1 1 1v3a1 1 0 0 1-1 1h-3a1 1 0 0 1-1-1v-3a1 1 0 0 1 1-1zm13 0h3a1 1 0 0 1 1 1v3a1 1 0 0 1-1 1h-3a1 1 0 0 1-1-1v-3a1 1 0 0 1 1-1zm-13 13h3a1 1 0 0 1 1 1v3a1 1 0 0 1-1 1h-3a1 1 0 0 1-1-1v-3a1 1 0 0 1 1-1zm17 0h-3a2 2 0 0 0-2 2v3m5 0v.01m-9-14.01v3a2 2 0 0 1-2 2h-3m-4 0h.01m8.99-9h.01m-.01 13v.01m4-4.01h1m4 0v.01m-9 8.99v-1',
})
