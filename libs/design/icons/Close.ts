import { createIcon } from './core/createIcon'

export const Close = createIcon('Close', {
  lines: 'M18 6l-12 12m0-12l12 12',
})
