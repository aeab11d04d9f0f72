/*
 * Draws a rounded body with a closed shackle above it.
 */
import { createIcon } from './core/createIcon'

export const Lock = createIcon('Lock', {
  lines: 'M5 11h14a2 2 0 0 1 2 2v7a2 2 0 0 1-2 2h-14a2 2 0 0 1-2-2v-7a2 2 0 0 1 2-2zm2 0v-4a5 5 0 0 1 10 0v4',
})
