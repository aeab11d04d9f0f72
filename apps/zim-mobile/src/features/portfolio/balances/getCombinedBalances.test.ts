import { expect, it } from 'vitest'
import type { EarnAllocation } from '@veltra/api/operations/earnRecords'
import { getCombinedBalances } from './getCombinedBalances'

type Sources = Parameters<typeof getCombinedBalances>[0]

const PRICES: Record<string, number> = { XBT: 50_000, ETH: 2_000, DOT: 5, USD: 1, XXDG: 0.1, XDG: 0.1 }
const getPrice = (asset: string) => PRICES[asset] ?? null

const toBalances = (amounts: Record<string, string>) =>
  Object.fromEntries(Object.entries(amounts).map(([asset, balance]) => [asset, { balance }]))

const combine = (amounts: Record<string, string>, sources: Partial<Sources> = {}) =>
  getCombinedBalances({
    cryptoAndFiatBalances: toBalances(amounts),
    conversionFunctions: { getConvertedPriceToAppCurrency: getPrice, getConvertedPriceToUsd: getPrice },
    showAllAssets: true,
    getAssetName: asset => asset,
    openOrders: {},
    userNftOffers: {},
    openOrderErrors: undefined,
    getBaseAndQuote: () => ({}),
    assetsFutureBalances: {},
    ...sources,
  })

const allocate = (asset: string, total: string, parts: object = {}) =>
  ({ native_asset: asset, amount_allocated: { total: { native: total }, ...parts } }) as EarnAllocation

it('adds up an asset to the last digit, wherever it sits', () => {
  const { balances } = combine(
    { DOT: '10.1', 'DOT.P': '5.2', 'DOT.S': '3' },
    {
      userNftOffers: { DOT: 4 },
      assetsFutureBalances: { DOT: 2 },
      amountsUnderWay: { DOT: 0.5, ETH: 1 },
      earnAllocations: [
        allocate('DOT', '4', { bonding: { native: '1' }, legacy_held_on_spot: { native: '1' } }),
        allocate('DOT', '1'),
        allocate('ETH', '9'),
      ],
    },
  )
  expect(balances).toEqual([
    {
      assetId: 'DOT',
      totalAssetBalance: 21.8,
      spot: 10.1,
      availableBalance: 6.1,
      openOrders: 3,
      inParachainAuction: 5.2,
      staked: 5,
      bonding: 1,
      unbonding: 0,
      rewards: 0,
      futuresBalance: 2,
    },
  ])
})

it('finds Dogecoin in the futures wallet, which knows it by another code', () => {
  const { balances } = combine({ XDG: '1' }, { assetsFutureBalances: { DOGE: 7 } })
  expect(balances[0]).toMatchObject({ totalAssetBalance: 8, futuresBalance: 7 })
})

it.each([
  ['the most valuable first, and debts last', true, ['XBT', 'DOT', 'NEW', 'USD']],
  ['without small balances, where the user wants none', false, ['XBT', 'DOT', 'USD']],
])('lists assets %s', (_, showAllAssets, expected) => {
  const amounts = { NEW: '1000', DOT: '0.02', USD: '-0.5', ETH: '0', XBT: '0.001' }
  const { balances, hasSmallBalances } = combine(amounts, { showAllAssets })
  expect(balances.map(({ assetId }) => assetId)).toEqual(expected)
  expect(hasSmallBalances).toBe(true)
})

it('counts all of a balance as held while nobody knows of the open orders', () => {
  const { balances } = combine({ USD: '20' }, { openOrders: null, openOrderErrors: 'EGeneral:Unavailable' })
  expect(balances[0]).toMatchObject({ availableBalance: 0, openOrders: 20 })
})
