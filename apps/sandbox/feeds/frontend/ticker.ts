import { pairOf, type Channel } from './channel'

export const tickerChannel: Channel = {
  name: 'ticker',
  follow(symbol, _params, exchange) {
    const pair = pairOf(exchange, symbol)
    let sentTrade = NaN
    const snapshot = () => {
      const time = exchange.seconds()
      const { bid, bidAmount, ask, askAmount, last, high, low, open, volume, average } =
        exchange.market.ticker(pair, time)
      sentTrade = exchange.market.lastTrade(pair, time).id
      return {
        symbol,
        bid,
        bid_qty: bidAmount,
        ask,
        ask_qty: askAmount,
        last,
        volume,
        vwap: average,
        low,
        high,
        change: Number((last - open).toFixed(pair.decimals)),
        change_pct: Number(((last / open - 1) * 100).toFixed(2)),
      }
    }
    const update = () =>
      exchange.market.lastTrade(pair, exchange.seconds()).id === sentTrade ? undefined : snapshot()
    return { snapshot, update }
  },
}
