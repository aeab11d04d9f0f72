import { createIcon } from './core/createIcon'

export const ArrowDown = createIcon('ArrowDown', {
  lines: 'M12 5v14m7-7l-7 7-7-7',
})
