/*
 * Draws a wallet with a clasp that stands out at its right edge.
 */
import { createIcon } from './core/createIcon'

export const Wallet = createIcon('Wallet', {
  lines:
    'M19 7v-3a1 1 0 0 0-1-1h-13a2 2 0 0 0 0 4h15a1 1 0 0 1 1 1v4h-3a2 2 0 0 0 0 4h3a1 1 0 0 0 1-1v-2a1 1 0 0 0-1-1m-18-7v14a2 2 0 0 0 2 2h15a1 1 0 0 0 1-1v-4',
})
