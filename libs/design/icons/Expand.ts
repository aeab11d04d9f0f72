/*
 * Draws two arrows pointing away from each other, into opposite corners.
 */
import { createIcon } from './core/createIcon'

export const Expand = createIcon('Expand', {
  lines: 'M15 3h6v6m0-6l-7 7m-11 11l7-7m-1 7h-6v-6',
})
