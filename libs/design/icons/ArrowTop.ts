import { createIcon } from './core/createIcon'

export const ArrowTop = createIcon('ArrowTop', {
  lines: 'M5 12l7-7 7 7m-7 7v-14',
})
