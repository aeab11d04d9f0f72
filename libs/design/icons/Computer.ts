import { createIcon } from './core/createIcon'

export const Computer = createIcon('Computer', {
  lines:
    'M18 5a2 2 0 0 1 2 2v8.526a2 2 0 0 0 .212 .897l1.068 2.127a1 1 0 0 1-.9 1.45h-16.76a1 1 0 0 1-.9-1.45l1.068-2.127a2 2 0 0 0 .212-.897v-8.526a2 2 0 0 1 2-2zm2.054 10.987h-16.108',
})
