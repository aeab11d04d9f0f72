import { NumberValue } from '@veltra/framework/NumberValue'
import { TRANSACTION_SUBTYPE_SPOT_TO_FUTURES as TO_FUTURES } from '@veltra/api/ledgerSubtypes'
import type { Market } from '../market/createMarket'
import { createEarn } from '../earn/createEarn'
import { feeTierOf } from '../trading/fees'
import { averagePrice } from '../trading/match'
import { createBooks } from './books'
import type { Account } from './demoAccounts'

const DAY = 86_400

/** Plays the account's past through the simulated markets, so that prices, fees and balances fit together. */
export function replayPast(account: Account, market: Market, now: number) {
  const books = createBooks(account)
  const earn = createEarn(books)
  for (const move of account.past) {
    const time = now - move.daysAgo * DAY
    const amount = new NumberValue(move.amount)
    earn.advance(time)
    if (move.kind === 'stake') {
      earn.allocate(move.strategy, amount, time)
      continue
    }
    if ('asset' in move) {
      const { kind: type, asset } = move
      const sign = type === 'deposit' ? 1 : -1
      books.book({
        time,
        type,
        subtype: type === 'transfer' ? TO_FUTURES : '',
        ref_id: books.newId('D'),
        asset,
        amount: amount.multiply(sign),
      })
      continue
    }
    const pair = market.findPair(move.pair)
    if (!pair) throw new Error(`${account.username} can't have traded ${move.pair}: there is no such pair`)
    const price = market.prices.middle(pair, time).toFixed(pair.decimals)
    const volume = amount.divide(price, 8)
    const fee = amount.multiply(feeTierOf(pair, new NumberValue(0)).tier.taker).divide(100)
    const sign = move.kind === 'buy' ? 1 : -1
    const trade = { time, type: 'trade' as const, ref_id: books.newId('T') }
    books.book({ ...trade, asset: pair.base.code, amount: volume.multiply(sign) })
    books.book({ ...trade, asset: pair.quote.code, amount: amount.multiply(-sign), fee })
    books.fills.push({
      transaction_id: trade.ref_id,
      order_transaction_id: books.newId('O'),
      pair: pair.name,
      time,
      type: move.kind,
      order_type: 'market',
      price: averagePrice({ volume, cost: amount }, pair).toString(),
      cost: String(amount),
      fee: String(fee),
      volume: String(volume),
      margin: '0',
    })
  }
  earn.advance(now)
  return { books, earn }
}
