import { toExecution } from '../../trading/executions'
import type { Channel } from '../channel'
import { findAccount } from './findAccount'

/** Open orders and what becomes of them. */
export const executionsChannel: Channel = {
  name: 'executions',
  isWhole: true,
  follow(exchange, _symbol, { token }) {
    const trading = exchange.tradingOf(findAccount(exchange, token))
    let sent = 0
    return {
      snapshot() {
        sent = trading.executions.length
        return trading.openOrders().map(order => toExecution(order, exchange.seconds()))
      },
      update() {
        const news = trading.executions.slice(sent)
        sent = trading.executions.length
        return news
      },
    }
  },
}
