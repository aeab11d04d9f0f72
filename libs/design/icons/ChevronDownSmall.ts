import { createIcon } from './core/createIcon'

export const ChevronDownSmall = createIcon('ChevronDownSmall', {
  lines: 'M8 10l4 4 4-4',
})
