import { expect, it, vi } from 'vitest'
import { BalancesActions } from '@veltra/api/apiSlice'
import { earnSetAllocations, earnSetListStrategies } from '@veltra/earn/actions'
import { stateAfter } from '@veltra/testing/startStore'
import { sumCryptoBalances, sumFiatBalances, sumParachainBalances, sumStakedBalances } from './sums'
import { spotBalanceSelector, totalBalanceSelector } from './totals'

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

it('tells the spot balance once balances and prices are known, and reckons it once per set of prices', () => {
  const getPrice = vi.fn(toAppCurrency)
  const create = (loaded: boolean) => ({
    conversionFunctions: {
      loaded,
      getConvertedPriceToAppCurrency: getPrice,
      getConvertedPriceToUsd: getPrice,
    },
  })
  const params = create(true)
  const state = stateAfter(stored)
  expect(spotBalanceSelector(state, params)).toBe(0.3)
  const calls = getPrice.mock.calls.length
  spotBalanceSelector(state, { ...params })
  expect(getPrice).toHaveBeenCalledTimes(calls)

  expect(spotBalanceSelector(state, create(false))).toBeNull()
  expect(spotBalanceSelector(stateAfter(), params)).toBeNull()
})

it('counts no money as spot balance that earns, though the exchange still lists it there', () => {
  const strategy = { id: 'S', asset: 'XBT', lock_type: { type: 'bonded' } }
  const amount_allocated = {
    total: { native: '0.01', converted: '0.1' },
    legacy_held_on_spot: { native: '0.01' },
  }
  const allocations = {
    items: [{ strategy_id: 'S', native_asset: 'XBT', amount_allocated }],
    converted_asset: 'USD',
  }
  const state = stateAfter(
    stored,
    earnSetListStrategies([strategy as never]),
    earnSetAllocations(allocations as never),
  )
  const conversionFunctions = {
    loaded: true,
    getConvertedPriceToAppCurrency: toAppCurrency,
    getConvertedPriceToUsd: toAppCurrency,
  }
  expect(spotBalanceSelector(state, { conversionFunctions })).toBe(0.2)
  expect(totalBalanceSelector(state, { conversionFunctions, isLoading: false })).toBeCloseTo(0.3, 12)
  expect(totalBalanceSelector(state, { conversionFunctions, isLoading: true })).toBeNull()
})
