import { createIcon } from './core/createIcon'

export const ArrowRight = createIcon('ArrowRight', {
  lines: 'M5 12h14m-7-7l7 7-7 7',
})
