import { expect, it, vi } from 'vitest'
import { BalancesActions, ErrorActions, TradeBalancesActions } from '@veltra/api/apiSlice'
import { earnSetAllocations } from '@veltra/earn/actions'
import { stateAfter } from '@veltra/testing/startStore'
import type { ConversionFunctions } from './conversion'
import { sumCryptoBalances, sumFiatBalances, sumParachainBalances, sumStakedBalances } from './sums'
import { totalBalanceSelector } from './totals'

const amounts = Object.fromEntries(
  ['USD', 'EUR', 'XBT', 'DOT.S', 'DOT.P', 'ETH2', 'XBT.HOLD', 'UNKNOWN'].map(asset => [
    asset,
    { balance: '1' },
  ]),
)
const PRICES: Record<string, number> = { EUR: 2, XBT: 10, 'DOT.S': 100, 'DOT.P': 1000, ETH2: 10_000 }
const toAppCurrency = (asset: string) => PRICES[asset] ?? null

it.each([
  ['fiat', sumFiatBalances, 11_013],
  ['crypto', sumCryptoBalances, 13],
  ['staked', sumStakedBalances, 10_100],
  ['parachain', sumParachainBalances, 1000],
])('adds up the %s balances', (_name, sum, total) => {
  expect(sum(amounts, 'USD', { toAppCurrency })).toBe(total)
  expect(sum({}, 'USD', { toAppCurrency })).toBe(0)
  expect(sum(null, 'USD', { toAppCurrency })).toBeNull()
})

const entry = (asset: string, balance: string) => ({ [asset]: { asset, balance, has_history: true } })
const stored = BalancesActions.store(entry('USD', '0.1'), { ...entry('XBT', '0.02'), ...entry('DOT.P', '0') })
const NOTHING_EARNS = earnSetAllocations({ converted_asset: 'USD', items: [] })

it('tells the total only while it can be trusted, and reckons it once per set of prices', () => {
  const getPrice = vi.fn(toAppCurrency)
  const conversionFunctions = { getConvertedPriceToAppCurrency: getPrice } as unknown as ConversionFunctions
  const params = { conversionFunctions, isLoading: false }
  const state = stateAfter(stored, NOTHING_EARNS)
  expect(totalBalanceSelector(state, params)).toBeCloseTo(0.3, 12)
  const calls = getPrice.mock.calls.length
  totalBalanceSelector(state, { ...params })
  expect(getPrice).toHaveBeenCalledTimes(calls)

  expect(totalBalanceSelector(state, { ...params, isLoading: true })).toBeNull()
  expect(totalBalanceSelector(stateAfter(), params)).toBeNull()
  expect(totalBalanceSelector(stateAfter(stored), params)).toBeNull()
  const failure = ErrorActions.setApiError(TradeBalancesActions.fetch.type, new Error('down'))
  expect(totalBalanceSelector(stateAfter(stored, NOTHING_EARNS, failure), params)).toBeNull()
})
