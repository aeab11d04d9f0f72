import type { LedgerEntryType } from '@veltra/api/enumerations'
import { NumberValue, type NumberInput } from '@veltra/framework/NumberValue'
import type { Account } from './demoAccounts'

const DECIMALS = 10
/** Seconds between two entries of one trade. */
const MOMENT = 0.0001

export type LedgerEntry = {
  id: string
  /** The deposit, withdrawal or trade behind it. */
  ref_id: string
  /** Seconds since the epoch. */
  time: number
  type: LedgerEntryType
  subtype: string
  asset: string
  amount: string
  fee: string
  balance: string
  /** Tells apart what earns in one way from what earns in another. */
  source?: string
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
  /** In the quote asset, whichever it was paid in. */
  fee: string
  /** What was paid, if it was paid in the base asset. */
  feeInBase?: string
  volume: string
  /** What the trade binds of the account's margin. */
  margin: string
  leverage?: string
  /** For a trade that closes a margin position: what came of it. */
  close?: { net: string; cost: string; volume: string }
  /** What closing has cost so far, in the quote asset. */
  closingFee?: string
  /** When that was. */
  closeTime?: number
}

type Booking = Pick<LedgerEntry, 'time' | 'type' | 'ref_id' | 'asset'> & {
  amount: NumberInput
  fee?: NumberInput
  subtype?: string
  source?: string
}

export type Books = ReturnType<typeof createBooks>

/** What an account holds, and everything that led to it, oldest first. */
export function createBooks(account: Account) {
  const balances = new Map<string, string>()
  const entries: LedgerEntry[] = []
  const fills: Fill[] = []
  const counts = new Map<string, number>()
  const owner = account.id.slice(2, 7)

  /** A new id, such as "O24N84-000007" for the kind "O". */
  function newId(kind: string): string {
    const count = (counts.get(kind) ?? 0) + 1
    counts.set(kind, count)
    return `${kind}${owner}-${String(count).padStart(6, '0')}`
  }

  /** Clients sort the entries by time, and page by it: each is later than those before it, whose balances it goes on from. */
  const takeTime = (time: number): number => Math.max(time, (entries.at(-1)?.time ?? 0) + MOMENT)

  const balanceOf = (asset: string) => new NumberValue(balances.get(asset) ?? '0')

  return {
    balances,
    entries,
    fills,
    newId,
    balanceOf,
    /** Changes one balance and writes down why. */
    book({ amount, fee = '0', subtype = '', ...booking }: Booking): void {
      const balance = balanceOf(booking.asset).add(amount).subtract(fee).withDecimals(DECIMALS).toString()
      balances.set(booking.asset, balance)
      const texts = { amount: String(new NumberValue(amount)), fee: String(new NumberValue(fee)) }
      entries.push({ ...booking, ...texts, subtype, id: newId('L'), balance, time: takeTime(booking.time) })
    },
  }
}
