import { expect, it } from 'vitest'
import type { Action } from '@veltra/framework/createAction'
import { setFuturesOrderFormActiveInstrument } from '@veltra/futures/orderForm/actions'
import { storeFuturesInstruments } from '@veltra/futures/slice/actions'
import { createFuturesSymbol } from '@veltra/futures/symbols/createFuturesSymbol'
import { storeAssetPairId } from '@veltra/order-form/draft/actions'
import { stateAfter } from '@veltra/testing/startStore'
import { getLastTradedMarket } from './lastTradedMarket'
import { MARKETS } from './testing'

const bitcoin = { baseSymbol: 'XBT', quoteSymbol: 'USD' }
const future = setFuturesOrderFormActiveInstrument('PF_XBTUSD')
const futures = storeFuturesInstruments([createFuturesSymbol({ symbol: 'PF_XBTUSD' })!])

it.each<[where: string, actions: Action[], market: object]>([
  ['at a popular market on a fresh install', [], bitcoin],
  ['at the last pair', [storeAssetPairId('SHIBUSD')], { baseSymbol: 'SHIB', quoteSymbol: 'USD' }],
  ['at the last future', [futures, future], { ...bitcoin, instrument: 'PF_XBTUSD' }],
  ['at the last pair when the future is gone', [storeAssetPairId('SHIBUSD'), future], { baseSymbol: 'SHIB' }],
])('opens the order form %s', (_where, actions, market) => {
  expect(getLastTradedMarket(stateAfter(...MARKETS, ...actions))).toMatchObject({ mayTrade: false, market })
})
