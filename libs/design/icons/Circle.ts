import { createIcon } from './core/createIcon'

export const Circle = createIcon('Circle', {
  lines: 'M2 12a10 10 0 1 0 20 0 10 10 0 1 0-20 0z',
})
