import { createIcon } from './core/createIcon'

export const ChevronTop = createIcon('ChevronTop', {
  lines: 'M18 15l-6-6-6 6',
})
