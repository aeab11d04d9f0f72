import { createIcon } from './core/createIcon'

export const Coin = createIcon('Coin', {
  lines: 'M12 22a10 10 0 1 0 0-20 10 10 0 0 0 0 20zm0-4.5a5.5 5.5 0 1 0 0-11 5.5 5.5 0 0 0 0 11z',
})
