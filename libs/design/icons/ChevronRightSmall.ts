import { createIcon } from './core/createIcon'

export const ChevronRightSmall = createIcon('ChevronRightSmall', {
  lines: 'M10 8l4 4-4 4',
})
