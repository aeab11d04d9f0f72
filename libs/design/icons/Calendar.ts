import { createIcon } from './core/createIcon'

export const Calendar = createIcon('Calendar', {
  lines: 'M8 2v3m8-3v3m-11-2h14a2 2 0 0 1 2 2v14a2 2 0 0 1-2 2h-14a2 2 0 0 1-2-2v-14a2 2 0 0 1 2-2zm-2 6h18',
})
