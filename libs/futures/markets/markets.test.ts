import { Observable, Subject } from 'rxjs'
import { describe, expect, it, vi } from 'vitest'
import { setFeatureFlags } from '@veltra/app-shared/appShared'
import { setAuthenticated, setCsrfAuth } from '@veltra/authentication/auth'
import type { Action } from '@veltra/framework/createAction'
import { markLoadingFailed } from '@veltra/framework/loading'
import { assetPairsFuturesByAssetSelector, isFuturesRestrictedSelector } from '@veltra/market-data/futures'
import { setFuturesMaturityFilter, setFuturesSortBy } from '@veltra/market-data/homeFilters'
import { createClock, runEffect } from '@veltra/testing/runEffect'
import { startStore, stateAfter } from '@veltra/testing/startStore'
import { setAccountProfile } from '@veltra/user-account/actions'
import type { FeedMessage } from '@veltra/web-socket/openConnection'
import * as actions from '../slice/actions'
import { futuresFeesByInstrumentSelector, futuresVolumesForFeeScheduleByIdSelector } from '../slice/fees'
import { assetPairsFuturesSelector } from '../slice/markets'
import { createFuturesSymbol } from '../symbols/createFuturesSymbol'
import {
  createFuturesTickersEffect,
  createStoredMarketsEffect,
  createStoreInstrumentsEffect,
  onFetchFuturesInstruments$,
} from './effects'
import { createPublicTradesEffects } from './publicTrades.effects'
import { createMarketRequests, type MarketsClient } from './requests.effects'
import { sortAndFilterFutures } from './sortFutures'

const SYMBOLS = ['PF_ETHUSD', 'PF_XBTUSD', 'FF_XBTUSD_260925']
const INSTRUMENTS = SYMBOLS.map(symbol => createFuturesSymbol({ symbol, feeScheduleUid: 'F' })!)
const OFFERED = setFeatureFlags({ futuresEnabled: true, futuresTradingCountryRestrictions: [] })

it.each([
  ['ticker', 'desc', 'FF_XBTUSD_260925 PF_XBTUSD PF_ETHUSD'],
  ['ticker', 'asc', 'PF_ETHUSD PF_XBTUSD FF_XBTUSD_260925'],
  ['last24HrChange', 'desc', 'PF_XBTUSD PF_ETHUSD FF_XBTUSD_260925'],
  ['last24HrChange', 'asc', 'FF_XBTUSD_260925 PF_ETHUSD PF_XBTUSD'],
  ['volume', 'desc', 'PF_ETHUSD PF_XBTUSD FF_XBTUSD_260925'],
] as const)('sorted by %s, %s: %s', (sortBy, direction, expected) => {
  const tickers = {
    PF_XBTUSD: { last24HrChange: 2, volume: 1, price: 10 },
    PF_ETHUSD: { last24HrChange: -1, volume: 20, price: 1 },
  }
  const sorted = sortAndFilterFutures(INSTRUMENTS, sortBy, direction, tickers)
  expect(sorted.map(({ symbol }) => symbol).join(' ')).toBe(expected)
})

it('lists the markets that the exchange has, without those settled in coins, as the user sorts them', async () => {
  const clock = createClock()
  const records = [...SYMBOLS, 'PI_XBTUSD', 'odd'].map(symbol => ({ symbol }))
  const getFuturesInstruments = vi.fn(async () => records)
  const setSymbols = vi.fn()
  const client = { getFuturesInstruments } as unknown as MarketsClient
  const { getFuturesInstruments$ } = createMarketRequests(client, setSymbols, clock)
  const effects = [onFetchFuturesInstruments$, getFuturesInstruments$, createStoreInstrumentsEffect(clock)]
  const { store } = startStore(effects)
  store.dispatch(OFFERED)
  await clock.pass()
  expect(setSymbols).toHaveBeenCalledExactlyOnceWith(SYMBOLS)

  store.dispatch(setFuturesSortBy('ticker'))
  store.dispatch(setFuturesMaturityFilter('perpetuals'))
  await clock.pass()
  const rows = assetPairsFuturesSelector(store.getState())
  expect(rows.map(({ assetPairId }) => assetPairId)).toEqual(['PF_XBTUSD', 'PF_ETHUSD'])
  expect(assetPairsFuturesByAssetSelector(store.getState(), { assetId: 'BTC' })).toHaveLength(2)
  expect(getFuturesInstruments).toHaveBeenCalledOnce()
})

it('loads the prices again for the next user: without them no favourites are taken from the account', async () => {
  const effect = createFuturesTickersEffect({ fetchFuturesTickers: async () => true })
  const afterLogout = stateAfter(OFFERED)
  const { answers, setState } = runEffect(effect, afterLogout)
  setState(stateAfter(OFFERED, actions.setFuturesTickersReady()))
  setState(afterLogout)
  await createClock().pass()
  expect(answers).toHaveLength(2)
})

it('knows whose positions count from the stored markets, while those of the exchange don’t come', () => {
  const setSymbols = vi.fn()
  const { store } = startStore([createStoredMarketsEffect(setSymbols)])
  store.dispatch(actions.storeFuturesInstruments(INSTRUMENTS))
  store.dispatch(actions.storeFuturesInstruments([]))
  expect(setSymbols).toHaveBeenCalledExactlyOnceWith(SYMBOLS)
})

it('tells the last day and week by their candles, whatever the clock of the device says', async () => {
  const clock = createClock()
  const candles = Array.from({ length: 120 }, (_, index) => ({
    high: String(200 - index),
    low: '1',
    close: '2',
  }))
  const getMarketCharts = async (_symbol: string, tickType: string) => ({
    candles: candles.map(candle => ({ ...candle, volume: tickType === 'trade' ? '2' : '0' })),
  })
  const client = { getMarketCharts } as unknown as MarketsClient
  const { store } = startStore([createMarketRequests(client, vi.fn(), clock).getFuturesMarketOhlc$])
  store.dispatch(OFFERED)
  store.dispatch(actions.fetchFuturesMarketOhlc('PF_XBTUSD'))
  await clock.pass()
  const { ohlc24hSummary, ohlc1wSummary } = store.getState().futures
  expect(ohlc24hSummary.PF_XBTUSD?.high).toBe(176)
  expect(ohlc1wSummary.PF_XBTUSD).toEqual({ high: 122, low: 1, volume: 12 })
})

it('hides futures where they may not be traded', () => {
  const isRestricted = (countries: string[]) =>
    isFuturesRestrictedSelector(
      stateAfter(
        OFFERED,
        setFeatureFlags({ futuresEnabled: true, futuresTradingCountryRestrictions: countries }),
      ),
    )
  expect([isRestricted([]), isRestricted(['US'])]).toEqual([false, true])
})

it('shows futures to who has an account at the venue while nobody can ask whether they are offered', () => {
  const isHidden = (hasAccount: boolean) =>
    isFuturesRestrictedSelector(
      stateAfter(setAccountProfile({ country: 'DE' }), actions.setHasFuturesAccount(hasAccount)),
    )
  expect([isHidden(false), isHidden(true)]).toEqual([true, false])
})

it('tells the fees of the tier that the user has reached, once their volume is there or can’t be had', () => {
  const tiers = [0, 1000, 5000].map(usdVolume => ({ usdVolume, makerFee: usdVolume, takerFee: 1 }))
  const known = [
    actions.storeFuturesInstruments(INSTRUMENTS),
    actions.storeFuturesFeeSchedules([{ uid: 'F', tiers }]),
  ]
  const trader = [OFFERED, setCsrfAuth('token'), setAuthenticated(true), actions.setHasFuturesAccount(true)]
  const read = (...told: Action[]) =>
    futuresFeesByInstrumentSelector(stateAfter(...known, ...trader, ...told), { instrument: 'PF_XBTUSD' })
      ?.makerFee
  const readFor = (volume: Record<string, number>) => read(actions.storeFuturesVolumesForFeeSchedules(volume))
  expect([readFor({}), readFor({ F: 1000 }), readFor({ F: 4999 })]).toEqual([0, 1000, 1000])
  const failure = markLoadingFailed(actions.fetchFuturesVolumesForFeeSchedules.type)
  expect([read(), read(failure), read(actions.setHasFuturesAccount(false))]).toEqual([undefined, 0, 0])
})

it('takes a volume for nothing only once it is known what the user has traded', () => {
  const states = [stateAfter(), stateAfter(actions.storeFuturesVolumesForFeeSchedules({}))]
  const volumes = states.map(state => futuresVolumesForFeeScheduleByIdSelector(state, { id: 'F' }))
  expect(volumes).toEqual([undefined, 0])
})

describe('the trades of everybody', () => {
  it('are followed in one market, and stored once for all that come at the same time', async () => {
    const clock = createClock()
    const socket = new Subject<FeedMessage>()
    const followed = new Set<string>()
    const trades = (symbol: string) =>
      new Observable<never>(() => {
        followed.add(symbol)
        return () => void followed.delete(symbol)
      })
    const { store, dispatched } = startStore(createPublicTradesEffects({ socket, trades }, clock))
    store.dispatch(actions.subscribeFuturesMarketTrades('A'))
    store.dispatch(actions.subscribeFuturesMarketTrades('B'))
    expect([...followed]).toEqual(['B'])
    const trade = (price: number) => ({ uid: `${price}`, price, qty: 1, time: 0, side: 'buy' })
    socket.next({ feed: 'trade_snapshot', product_id: 'B', trades: [trade(1)] })
    dispatched.length = 0
    for (const price of [2, 3, 4]) socket.next({ feed: 'trade', product_id: 'B', ...trade(price) })
    await clock.pass(16)
    const listed = store.getState().futures.marketTrades.B?.map(({ price }) => price)
    expect([listed, dispatched.length]).toEqual([[4, 3, 2, 1], 1])
    store.dispatch(actions.unsubscribeFuturesMarketTrades('A'))
    expect(followed.size).toBe(0)
  })
})
