import type { Trade } from '../../market/createTrades'
import { findPair, type Channel } from '../channel'

const SNAPSHOT_TRADES = 50
/** More than any market trades between two beats. */
const LATEST_TRADES = 5

export const tradeChannel: Channel = {
  name: 'trade',
  follow(exchange, symbol) {
    const { trades } = exchange.market
    const pair = findPair(exchange, symbol)
    let sentTrade = 0

    const toMessages = (list: Trade[]) => {
      sentTrade = list.at(-1)?.id ?? sentTrade
      return list.map(({ id, time, price, amount, side }) => ({
        symbol,
        side,
        price,
        qty: amount,
        ord_type: 'limit',
        trade_id: id,
        timestamp: new Date(time * 1000).toISOString(),
      }))
    }
    return {
      snapshot: () => toMessages(trades.recent(pair, exchange.seconds(), SNAPSHOT_TRADES)),
      update() {
        const time = exchange.seconds()
        if (trades.last(pair, time).id === sentTrade) return []
        return toMessages(trades.recent(pair, time, LATEST_TRADES).filter(trade => trade.id > sentTrade))
      },
    }
  },
}
