import { sortBy } from 'es-toolkit/array'
import { NumberValue, type NumberInput } from '@veltra/framework/NumberValue'
import type { LogEntry } from '../futures/createFuturesBooks'
import type { ListedAsset } from '../market/assets'
import type { Market } from '../market/createMarket'
import { convert } from '../trading/desk'
import { sumOf } from '../trading/positions'
import type { Books, Fill, LedgerEntry } from './books'

type Change = { asset: string; time: number; amount: NumberInput }

/** A wallet's past, oldest first. */
type Wallet = {
  balances: { asset: string; time: number; balance: NumberInput }[]
  /** What came from outside or went there, and is therefore no profit. */
  payments: Change[]
}

const PAYMENTS: LedgerEntry['type'][] = ['deposit', 'withdrawal', 'transfer', 'earn']

/** Is earned in another wallet, but paid into this one. */
const isReward = ({ subtype }: LedgerEntry) => subtype === 'reward'

/** What has left the spot wallet for another one, and what was gained there. */
function createOtherWallet(
  entries: LedgerEntry[],
  types: LedgerEntry['type'][],
  gains: readonly Change[] = [],
): Wallet {
  const held = new Map<string, NumberValue>()
  const payments = entries
    .filter(entry => types.includes(entry.type) && !isReward(entry))
    .map(({ asset, time, amount }) => ({ asset, time, amount: new NumberValue(0).subtract(amount) }))
  const balances = sortBy([...payments, ...gains], ['time']).map(({ asset, time, amount }) => {
    const balance = (held.get(asset) ?? new NumberValue(0)).add(amount)
    held.set(asset, balance)
    return { asset, time, balance }
  })
  return { balances, payments }
}

/** What trades on margin have moved, of which the ledger hears only as positions are closed or settled. */
const tradedOnMargin = (fills: Fill[], market: Market): Change[] =>
  fills.flatMap(({ pair: name, leverage, type, time, volume, cost }) => {
    const pair = market.findPair(name)
    if (!pair || !leverage) return []
    const sign = type === 'buy' ? 1 : -1
    return [
      { asset: pair.base.code, time, amount: new NumberValue(volume).multiply(sign) },
      { asset: pair.quote.code, time, amount: new NumberValue(cost).multiply(-sign) },
    ]
  })

/** An account's wallets by the categories in which the app asks for their past. */
export const walletsOf = (
  { entries, fills }: Books,
  market: Market,
  futuresLog: readonly Pick<LogEntry, 'time' | 'asset' | 'oldBalance' | 'newBalance'>[],
): Record<string, Wallet> => ({
  spot: {
    balances: entries,
    payments: entries.filter(entry => PAYMENTS.includes(entry.type) && !isReward(entry)),
  },
  'sm-unrealized-pnl': createOtherWallet(entries, ['margin', 'settled'], tradedOnMargin(fills, market)),
  staking: createOtherWallet(entries, ['earn']),
  'multi-futures-cash': createOtherWallet(
    entries,
    ['transfer'],
    futuresLog.map(({ time, asset, oldBalance, newBalance }) => ({
      asset,
      time,
      amount: newBalance.subtract(oldBalance),
    })),
  ),
})

/** What a wallet was worth at a time in one asset; nothing before it was used. */
export function valueAt(market: Market, { balances }: Wallet, quote: ListedAsset, time: number) {
  const past = balances.filter(entry => entry.time <= time)
  if (past.length === 0) return undefined
  const latest = new Map(past.map(({ asset, balance }) => [asset, balance]))
  return sumOf(Array.from(latest), ([code, balance]) => {
    const asset = market.findAsset(code)
    return asset ? convert(market, balance, [asset, quote], time) : 0
  })
}

/** What a wallet had gained by a time. */
export function profitAt(market: Market, wallet: Wallet, quote: ListedAsset, time: number) {
  const paidIn = sumOf(
    wallet.payments.filter(payment => payment.time <= time),
    ({ asset: code, amount, time: paidAt }) => {
      const asset = market.findAsset(code)
      return asset ? convert(market, amount, [asset, quote], paidAt) : 0
    },
  )
  return valueAt(market, wallet, quote, time)?.subtract(paidIn)
}
