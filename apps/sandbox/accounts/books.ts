import { NumberValue } from '@veltra/framework/NumberValue'
import type { Market } from '../market/createMarket'
import type { Account } from './demoAccounts'

const DAY = 86_400
const TAKER_FEE = '0.004'
const DECIMALS = 10

export type LedgerEntry = {
  id: string
  ref_id: string
  /** Seconds since the epoch. */
  time: number
  type: string
  subtype: string
  asset: string
  amount: string
  fee: string
  balance: string
}

/** The user's side of a trade. */
export type Fill = {
  transaction_id: string
  order_transaction_id: string
  /** The pair's id, such as "XBTUSD". */
  pair: string
  time: number
  type: 'buy' | 'sell'
  order_type: string
  price: string
  cost: string
  fee: string
  volume: string
  margin: string
}

/** An account's holdings with everything that led to them, oldest first. */
export type Books = { balances: Map<string, string>; entries: LedgerEntry[]; fills: Fill[] }

type Booking = Pick<LedgerEntry, 'time' | 'type' | 'ref_id' | 'asset' | 'amount'> & { fee?: string }

const idOf = (kind: string, account: Account, index: number) =>
  `${kind}${account.id.slice(2, 7)}-${String(index + 1).padStart(6, '0')}`

/** Changes one balance and writes down why. */
function book({ balances, entries }: Books, account: Account, { fee = '0', ...booking }: Booking): void {
  const held = new NumberValue(balances.get(booking.asset) ?? '0')
  const balance = held.add(booking.amount).subtract(fee).withDecimals(DECIMALS).toString()
  balances.set(booking.asset, balance)
  entries.push({ ...booking, id: idOf('L', account, entries.length), subtype: '', fee, balance })
}

/** Plays the account's past through the simulated markets, so that prices, fees and balances fit together. */
export function openBooks(account: Account, market: Market, now: number): Books {
  const books: Books = { balances: new Map(), entries: [], fills: [] }
  account.past.forEach((move, index) => {
    const time = now - move.daysAgo * DAY
    const amount = new NumberValue(move.amount)
    if (move.kind === 'deposit') {
      const refId = idOf('D', account, index)
      return book(books, account, {
        time,
        type: 'deposit',
        ref_id: refId,
        asset: move.asset,
        amount: String(amount),
      })
    }
    const pair = market.findPair(move.pair)
    if (!pair) throw new Error(`${account.username} can't have traded ${move.pair}: there is no such pair`)
    const price = market.prices.middle(pair, time).toFixed(pair.decimals)
    const volume = amount.divide(price, 8)
    const fee = amount.multiply(TAKER_FEE).toString()
    const [bought, spent] = move.kind === 'buy' ? ['', '-'] : ['-', '']
    const trade = { time, type: 'trade', ref_id: idOf('T', account, index) }
    book(books, account, { ...trade, asset: pair.base.code, amount: `${bought}${volume}` })
    book(books, account, { ...trade, asset: pair.quote.code, amount: `${spent}${amount}`, fee })
    books.fills.push({
      transaction_id: trade.ref_id,
      order_transaction_id: idOf('O', account, index),
      pair: pair.name,
      time,
      type: move.kind,
      order_type: 'market',
      price,
      cost: String(amount),
      fee,
      volume: String(volume),
      margin: '0',
    })
  })
  return books
}
