import { createIcon } from './core/createIcon'

export const Clock = createIcon('Clock', {
  lines: 'M2 12a10 10 0 1 0 20 0 10 10 0 1 0-20 0zm10-6v6l4 2',
})
