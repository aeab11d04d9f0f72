/*
 * Draws a head and shoulders beside an upright key, its ring at the bottom.
 */
import { createIcon } from './core/createIcon'

export const Passkey = createIcon('Passkey', {
  lines:
    'M19 11v6m0-4h2m-19 8a8 8 0 0 1 12.868-6.349m-9.868-6.651a5 5 0 1 0 10 0 5 5 0 1 0-10 0zm12 11a2 2 0 1 0 4 0 2 2 0 1 0-4 0z',
})
