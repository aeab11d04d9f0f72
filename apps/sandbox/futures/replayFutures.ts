/*
 * Builds the futures history of a demo account by running its listed trades and orders through the
 * callbacks it is given, dated before the opening. Trades come first and in their listed order,
 * since a reducing one looks at the balance that the earlier ones left.
 */
import type { NumberValue } from '@veltra/framework/NumberValue'
import type { Account } from '../accounts/demoAccounts'
import type { Market } from '../market/createMarket'
import type { Side } from '../trading/order'
import type { Body } from './order'

const DAY = 86_400

type Past = {
  trade(body: Body, time: number): void
  wait(body: Body, time: number): void
  balanceOf(symbol: string): NumberValue
}

/** Gives an account the trades and the waiting orders that it has when the sandbox opens. */
export function replayFutures(
  { futures }: Account,
  market: Market,
  opened: number,
  { trade, wait, balanceOf }: Past,
): void {
  const markAt = (symbol: string, time: number) => {
    const contract = market.futures.contracts(time).find(it => it.symbol === symbol)
    return contract ? market.futures.mark(contract, time) : 0
  }
  for (const { daysAgo, symbol, size, aim } of futures?.trades ?? []) {
    const time = opened - daysAgo * DAY
    const hasRisen = markAt(symbol, opened) > markAt(symbol, time)
    // A winning trade buys if the price has risen by the opening and sells otherwise, a losing one
    // does the opposite. A reducing one buys back a short position.
    const isBuy = { win: hasRisen, lose: !hasRisen, reduce: balanceOf(symbol).lt(0) }[aim]
    const side: Side = isBuy ? 'buy' : 'sell'
    trade({ symbol, side, size, orderType: 'market' }, time)
  }
  for (const { distance, symbol, isBuy, size } of futures?.orders ?? []) {
    // Rounded to three significant digits: a mark of 61,234 and a distance of −0.05 give 58,172.3
    // and so 58,200.
    const limitPrice = Number((markAt(symbol, opened) * (1 + distance)).toPrecision(3))
    const body = { symbol, side: isBuy ? 'buy' : 'sell', size, limitPrice, orderType: 'limit' }
    wait(body, opened - DAY)
  }
}
