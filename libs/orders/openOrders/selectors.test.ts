import { expect, it } from 'vitest'
import { setOpenOrdersWs, storeOpenOrders } from '@veltra/api/apiSlice/actions/openOrders'
import { storeTradeVolume } from '@veltra/api/apiSlice/actions/tradeVolume'
import { setAuthenticated, setCsrfAuth } from '@veltra/authentication/auth'
import type { Action } from '@veltra/framework/createAction'
import { stateAfter } from '@veltra/testing/startStore'
import type { Order } from '../order'
import { MARKETS } from '../testing'
import * as selectors from './selectors'

const order = (pair: string, opened: number, more: Partial<Order> = {}) =>
  ({
    type: 'limit',
    pair,
    ticker: 'as its source names it',
    size: 2,
    price: 50,
    price2: null,
    leverage: '',
    flags: {},
    openedTime: new Date(opened),
    ...more,
  }) as Order

const IN_QUOTE = { volumeInQuoteCurrency: true } as Order['flags']

const orders = {
  old: order('XBT/USD', 1),
  onMargin: order('XBT/USD', 2, { leverage: '5:1' }),
  other: order('SHIB/USD', 3, { side: 'buy' }),
}
const open = storeOpenOrders(orders)
const idsOf = (list: readonly { orderId: string }[]) => list.map(({ orderId }) => orderId)

it('lists open orders of a market, of an asset and of all other markets, the newest first', () => {
  const state = stateAfter(...MARKETS, open)
  const market = { base: 'XBT', quote: 'USD' }
  expect(idsOf(selectors.openOrdersSelector(state))).toEqual(['other', 'onMargin', 'old'])
  expect(idsOf(selectors.openOrdersOfBaseQuoteInstrument(state, market))).toEqual(['onMargin', 'old'])
  expect(idsOf(selectors.openOrdersOfNotBaseQuoteInstrumentSelector(state, market))).toEqual(['other'])
  expect(idsOf(selectors.openSpotOrdersOfAssetSelector(state, { assetId: 'XBT' }))).toEqual(['old'])
  expect(idsOf(selectors.openSpotOrdersOfAssetSelector(state, { assetId: 'USD' }))).toEqual(['other'])
  expect(selectors.AllOpenOrdersCount(stateAfter())).toBe(0)
})

it('estimates the fee of an open order, however its source names the pair', () => {
  const of = (fee: string) => ({ XBTUSD: { fee } })
  const volume = storeTradeVolume({ currency: 'USD', volume: '0', fees: of('0.26'), fees_maker: of('0.16') })
  const stop = { type: 'stop-loss-limit', side: 'sell', price: 51 } as const
  const waiting = storeOpenOrders({
    ...orders,
    stop: order('XBT/USD', 4, { ...stop, price2: 50 }),
    patientStop: order('XBT/USD', 5, { ...stop, price2: 52 }),
    forASum: order('XBT/USD', 6, { type: 'market', size: 500, price: 0, flags: IN_QUOTE }),
  })
  const estimate = (orderId: string, ...actions: Action[]) =>
    selectors.OpenOrderEstimatedFee(stateAfter(waiting, ...actions), { orderId })?.toString()
  expect(estimate('old', volume)).toBe('0.16')
  // At the trigger's price the market would take the one at once, but not the other.
  expect(estimate('stop', volume)).toBe('0.26')
  expect(estimate('patientStop', volume)).toBe('0.1664')
  expect(estimate('forASum', volume)).toBe('1.3')
  expect(estimate('other', volume)).toBeUndefined()
  expect(estimate('old')).toBeUndefined()
  expect(estimate('gone', volume)).toBeUndefined()
})

it('waits for the open orders once the user is signed in, from wherever they come', () => {
  const signIn = [setCsrfAuth('held'), setAuthenticated(true)]
  const isLoading = (...actions: Action[]) => selectors.isOpenOrdersLoadingSelector(stateAfter(...actions))
  expect(isLoading()).toBe(false)
  expect(isLoading(...signIn)).toBe(true)
  expect(isLoading(...signIn, open)).toBe(false)
  expect(isLoading(...signIn, setOpenOrdersWs({}, { replace: true }))).toBe(false)
})
