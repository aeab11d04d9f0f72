/*
 * Draws a circle with an equator and two curved meridians.
 */
import { createIcon } from './core/createIcon'

export const Globe = createIcon('Globe', {
  lines: 'M2 12a10 10 0 1 0 20 0 10 10 0 1 0-20 0zm10-10a14.5 14.5 0 0 0 0 20 14.5 14.5 0 0 0 0-20m-10 10h20',
})
