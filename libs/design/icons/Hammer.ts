/*
 * Draws a slanted handle and a head with a bar across each end.
 */
import { createIcon } from './core/createIcon'

export const Hammer = createIcon('Hammer', {
  lines:
    'M14 13l-8.381 8.38a1 1 0 0 1-3.001-3l8.384-8.381m4.998 6.001l6-6m-.5 .5l-8-8m-5.5 5.5l6-6m-5.5 5.5l8 8',
})
