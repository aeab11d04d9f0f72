import type { Channel } from '../channel'
import { findAccount } from './findAccount'

/** Open orders and what becomes of them. Nobody has any yet. */
export const executionsChannel: Channel = {
  name: 'executions',
  isWhole: true,
  follow(exchange, _symbol, { token }) {
    findAccount(exchange, token)
    return { snapshot: () => [], update: () => [] }
  },
}
