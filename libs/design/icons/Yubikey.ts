/*
 * Draws a rounded body with a narrower plug on top, a ring in its middle and a dot below.
 */
import { createIcon } from './core/createIcon'

export const Yubikey = createIcon('Yubikey', {
  lines:
    'M9 7v-4a1 1 0 0 1 1-1h4a1 1 0 0 1 1 1v4m-6 0h6a3 3 0 0 1 3 3v9a3 3 0 0 1-3 3h-6a3 3 0 0 1-3-3v-9a3 3 0 0 1 3-3zm3 9a2.25 2.25 0 1 0 0-4.5 2.25 2.25 0 0 0 0 4.5zm0 3h.01',
})
