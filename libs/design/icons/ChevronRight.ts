import { createIcon } from './core/createIcon'

export const ChevronRight = createIcon('ChevronRight', {
  lines: 'M9 18l6-6-6-6',
})
