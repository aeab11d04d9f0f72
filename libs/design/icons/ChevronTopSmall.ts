import { createIcon } from './core/createIcon'

export const ChevronTopSmall = createIcon('ChevronTopSmall', {
  lines: 'M8 14l4-4 4 4',
})
