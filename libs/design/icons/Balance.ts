import { createIcon } from './core/createIcon'

export const Balance = createIcon('Balance', {
  lines:
    'M12 3v18m7-13l3 8a5 5 0 0 1-6 0zv-1m-16 0h1a17 17 0 0 0 8-2 17 17 0 0 0 8 2h1m-16 1l3 8a5 5 0 0 1-6 0zv-1m2 14h10',
})
