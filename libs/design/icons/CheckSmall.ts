import { createIcon } from './core/createIcon'

export const CheckSmall = createIcon('CheckSmall', {
  lines: 'M7.5 12.5l3 3 6-6.5',
})
