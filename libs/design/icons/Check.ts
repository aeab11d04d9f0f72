import { createIcon } from './core/createIcon'

export const Check = createIcon('Check', {
  lines: 'M20 6l-11 11-5-5',
})
