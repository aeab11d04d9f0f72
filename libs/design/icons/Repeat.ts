/*
 * Draws two bent arrows that follow each other in a loop.
 */
import { createIcon } from './core/createIcon'

export const Repeat = createIcon('Repeat', {
  lines: 'M17 2l4 4-4 4m-14 1v-1a4 4 0 0 1 4-4h14m-14 16l-4-4 4-4m14-1v1a4 4 0 0 1-4 4h-14',
})
