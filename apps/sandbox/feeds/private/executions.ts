/*
 * Tells the open orders of an account once, then each execution recorded since. Snapshot and
 * update share the count of executions sent, and the snapshot sets it so that earlier ones are not
 * repeated.
 */
import { toExecution } from '../../trading/executions'
import type { Channel } from '../channel'
import { openAccount } from './openAccount'

/** Open orders and what becomes of them. */
export const executionsChannel: Channel = {
  name: 'executions',
  isWhole: true,
  follow(exchange, _symbol, { token }) {
    const { account, isOver } = openAccount(exchange, token)
    const trading = exchange.tradingOf(account)
    let sent = 0
    return {
      isOver,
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
