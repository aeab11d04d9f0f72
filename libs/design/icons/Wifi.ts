/*
 * Draws arcs of radius 15, 10 and 5 above a dot.
 */
import { createIcon } from './core/createIcon'

export const Wifi = createIcon('Wifi', {
  lines: 'M12 20h.01m-10.01-11.18a15 15 0 0 1 20 0m-17 4.039a10 10 0 0 1 14 0m-10.5 3.57a5 5 0 0 1 7 0',
})
