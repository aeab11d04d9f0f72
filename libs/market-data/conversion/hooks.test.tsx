/*
 * Runs the conversion hooks against a real store and a real tickers service whose feeds are fakes.
 * Each test starts without markets, then makes them known, then sends tickers, and looks at what
 * the hooks return after each stage. The store, the feed and the tickers service are replaced
 * before each test, while the conversion service is one shared object that has to be emptied.
 */
import { act, renderHook } from '@testing-library/react'
import type { ReactNode } from 'react'
import { Provider } from 'react-redux'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { signalTickersInitialized } from '@veltra/api/apiSlice'
import { startStore } from '@veltra/testing/startStore'
import { createFakeFeed } from '../test/createFakeFeed'
import { TickersService } from '../tickers/TickersService'
import { assetValueConversionService } from './AssetValueConversionService'
import { useAsset24HourChangeConversion, useAssetValueConversion, useAssetValueConvertPrice } from './hooks'

vi.mock('@react-navigation/native', () => ({ useIsFocused: () => true }))

/**
 * Hoisted because `vi.mock` factories are moved above the imports and could not reach an ordinary
 * constant.
 */
const world = vi.hoisted(() => ({}) as { service: TickersService })
vi.mock('../tickers/service', () => ({
  // A getter, so that the hooks meet the service of the running test and not the one present at
  // import.
  get tickersService() {
    return world.service
  },
}))

const ASSETS = ['XBT', 'ETH']

let feed: ReturnType<typeof createFakeFeed>
let store: ReturnType<typeof startStore>['store']

const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>

const tick = (symbol: string, last: number) =>
  act(() => feed.say({ channel: 'ticker', data: [{ symbol, last, change_pct: 25 }] }))

/**
 * The markets go in before the signal: the hooks work out their ticker list again when the store
 * changes, and the conversion service itself notifies nobody.
 */
const learnMarkets = () =>
  act(() => {
    assetValueConversionService.initialize(['BTC', 'ETH'].map(base => ({ base, quote: 'USD' })))
    store.dispatch(signalTickersInitialized())
  })

beforeEach(() => {
  vi.useFakeTimers()
  feed = createFakeFeed()
  store = startStore().store
  // Drops the markets and cached paths that the previous test left in the shared service.
  assetValueConversionService.initialize([])
  world.service = new TickersService({
    frontendFeed: feed.feed,
    futuresFeed: createFakeFeed().feed,
    client: {} as never,
  })
})
afterEach(() => void vi.useRealTimers())

it('values an asset only once its price is known', () => {
  const { result } = renderHook(
    () => ({
      price: useAssetValueConvertPrice('XBT', 'USD'),
      change: useAsset24HourChangeConversion('XBT', 'USD'),
      same: useAssetValueConvertPrice('USD', 'USD'),
      unreachable: useAssetValueConvertPrice('LONELY', 'USD'),
      disabled: useAssetValueConvertPrice('XBT', 'USD', { enabled: false }),
    }),
    { wrapper },
  )
  // USD in itself needs no market, so it is 1 from the start, as is a disabled hook.
  const unknown = { price: null, change: undefined, same: 1, unreachable: null, disabled: 1 }
  expect(result.current).toEqual(unknown)
  learnMarkets()
  expect(result.current).toEqual(unknown)
  tick('BTC/USD', 90_000)
  expect(result.current).toEqual({ ...unknown, price: 90_000, change: expect.closeTo(25) })
})

it('values a list once all its prices are known, and asks the feed for them', () => {
  const { result } = renderHook(() => useAssetValueConversion(ASSETS, 'USD'), { wrapper })
  // Looks up `result.current` at each call, since a new conversion object replaces it when tickers
  // arrive.
  const readPrices = () => ASSETS.map(result.current.getConvertedPrice)
  learnMarkets()
  act(() => vi.advanceTimersByTime(50))
  expect(feed.takeSent()).toMatchObject([{ params: { symbol: ['BTC/USD', 'ETH/USD'] } }])

  tick('BTC/USD', 90_000)
  // BTC has its price by now, but the list gives out none until ETH has one too.
  expect([result.current.loaded, readPrices()]).toEqual([false, [null, null]])
  tick('ETH/USD', 3000)
  expect([result.current.loaded, readPrices()]).toEqual([true, [90_000, 3000]])
})
