import { createIcon } from './core/createIcon'

export const BackHistory = createIcon('BackHistory', {
  lines: 'M3 12a9 9 0 1 0 9-9 9.75 9.75 0 0 0-6.74 2.74l-2.26 2.26m0-5v5h5m4-1v5l4 2',
})
