import { createIcon } from './core/createIcon'

export const ChevronDown = createIcon('ChevronDown', {
  lines: 'M6 9l6 6 6-6',
})
