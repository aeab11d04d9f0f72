import { createIcon } from './core/createIcon'

export const ChevronLeft = createIcon('ChevronLeft', {
  lines: 'M15 18l-6-6 6-6',
})
