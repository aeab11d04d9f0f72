import { expect, it } from 'vitest'
import { BalancesActions, OpenOrdersActions } from '@veltra/api/apiSlice'
import type { AssetPair } from '@veltra/api/operations/marketRecords'
import { setQuote } from '@veltra/app-shared/appShared'
import type { Action } from '@veltra/framework/createAction'
import { setFuturesOrderFormActiveInstrument } from '@veltra/futures/orderForm/actions'
import { storeFuturesInstruments } from '@veltra/futures/slice/actions'
import { createFuturesSymbol } from '@veltra/futures/symbols/createFuturesSymbol'
import { setGeorestrictedPairNames, setPairs } from '@veltra/market-data/assets/actions'
import { setPersistOrderFormDetails, storeAssetPairId } from '@veltra/order-form/draft/actions'
import { stateAfter } from '@veltra/testing/startStore'
import { getLastTradedMarket } from './lastTradedMarket'
import { MARKETS } from './testing'
import { setTradesHistory } from './trades/actions'
import type { Trade } from './trades/Trade'

const bitcoin = { baseSymbol: 'XBT', quoteSymbol: 'USD' }
const future = setFuturesOrderFormActiveInstrument('PF_XBTUSD')
const futures = storeFuturesInstruments([createFuturesSymbol({ symbol: 'PF_XBTUSD' })!])

it.each<[where: string, actions: Action[], market: object]>([
  ['at a popular market on a fresh install', [], bitcoin],
  ['at the last pair', [storeAssetPairId('SHIBUSD')], { baseSymbol: 'SHIB', quoteSymbol: 'USD' }],
  [
    'at the last pair, though no form is kept',
    [storeAssetPairId('SHIBUSD'), setPersistOrderFormDetails(false)],
    { baseSymbol: 'SHIB' },
  ],
  ['at the last future', [futures, future], { ...bitcoin, instrument: 'PF_XBTUSD' }],
  ['at the last pair when the future is gone', [storeAssetPairId('SHIBUSD'), future], { baseSymbol: 'SHIB' }],
])('opens the order form %s', (_where, actions, market) => {
  expect(getLastTradedMarket(stateAfter(...MARKETS, ...actions))).toMatchObject({
    asksForForm: false,
    market,
  })
})

it('begins where the money of the user can buy something', () => {
  const euro = { name: 'XBTEUR', base_asset: 'XBT', quote_asset: 'EUR', min_cost: '0.5' }
  const dollar = { name: 'XBTUSD', base_asset: 'XBT', quote_asset: 'USD', min_cost: '0.5' }
  const hold = (USD: string, EUR: string) =>
    BalancesActions.store(
      {
        USD: { asset: 'USD', balance: USD, has_history: true },
        EUR: { asset: 'EUR', balance: EUR, has_history: true },
      },
      {},
    )
  const markets = [
    setPairs([dollar, euro] as AssetPair[], 'currency'),
    setGeorestrictedPairNames(['XBTUSD', 'XBTEUR']),
    setQuote('USD'),
  ]
  const getQuote = (balances: [string, string], ...past: Action[]) =>
    getLastTradedMarket(stateAfter(...markets, hold(...balances), ...past)).market.quoteSymbol
  expect([getQuote(['0.1', '500']), getQuote(['20', '500']), getQuote(['0', '0'])]).toEqual([
    'EUR',
    'USD',
    'USD',
  ])

  const look = (pair: string, ...trades: Trade[]) => [
    storeAssetPairId(pair),
    OpenOrdersActions.storeOpenOrders({}),
    setTradesHistory(trades),
  ]
  const trade = { pair: 'XBTEUR' } as Trade
  expect(getQuote(['500', '0'], ...look('XBTEUR'))).toBe('USD')
  expect(getQuote(['500', '0'], ...look('XBTEUR', trade))).toBe('EUR')
  expect(getQuote(['0', '500'], ...look('XBTUSD', trade))).toBe('USD')
  // Each start of the app begins without a market.
  const [, ...anew] = look('XBTUSD', trade)
  expect(getQuote(['0', '500'], ...anew)).toBe('EUR')
})
