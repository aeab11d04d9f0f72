/*
 * Runs the market services, effects and selectors against a sandbox exchange over HTTP and web
 * sockets. One feed and one tickers service are made before the tests and shared by them, so what
 * one test does to them is still there for the next. The first test also starts the feed and swaps
 * the sandbox for a new one, which the later tests then use.
 */
import { filter, firstValueFrom, timeout, type Observable } from 'rxjs'
import { afterAll, beforeAll, expect, it, vi } from 'vitest'
import { WebSocket } from 'ws'
import type { AssetPair } from '@veltra/api/operations/marketRecords'
import * as client from '@veltra/api/operations/markets'
import { setVwebRequestConfig } from '@veltra/api/runtime/requestConfig'
import { segmentation } from '@veltra/api/segmentation'
import { startStore } from '@veltra/testing/startStore'
import type { Socket } from '@veltra/web-socket/openConnection'
import { WebSocketService } from '@veltra/web-socket/version2'
import { createSandbox, type Sandbox } from '../../apps/sandbox/createSandbox'
import { loadAssets, loadGeorestrictedPairs, loadPairs, pairsSelector } from './assets'
import { createAssetsEffects } from './assets/effects'
import {
  isPreparingAssetPairsOrderSelector,
  setSpotMarginAssetPairs,
  spotMarginAssetPairsSelector,
} from './assetsList'
import { createAssetsCollectionEffects } from './assetsList/effects'
import { assetValueConversionService } from './conversion'
import { createInstrumentsEffects } from './instruments'
import { OrderBookService } from './orderBook/OrderBookService'
import { assetPairHasIndexSelector, viewableAssetPairIdsSelector } from './pairs'
import type { Ticker } from './tickers'
import { TickersService } from './tickers/TickersService'

let sandbox: Sandbox
let feed: WebSocketService
let tickers: TickersService

/**
 * Keeps the variable and the request config in step, so that later requests and the final close
 * both go to the exchange in use.
 */
const useExchange = (exchange: Sandbox) => {
  sandbox = exchange
  setVwebRequestConfig({ config: { domain: exchange.url, segmentation } })
}

beforeAll(async () => {
  useExchange(await createSandbox({ seed: 'live markets' }))
  feed = new WebSocketService(`${sandbox.url.replace('http', 'ws')}/ws/v2/frontend`, 'FRONTEND', undefined, {
    reconnectDelay: () => 50,
    createSocket: url => new WebSocket(url) as unknown as Socket,
  })
  // The same socket serves as both feeds, and the stubbed futures request answers with an empty
  // list.
  tickers = new TickersService({
    frontendFeed: feed,
    futuresFeed: feed,
    client: { ...client, getFuturesTickers: async () => [] },
  })
})

afterAll(async () => {
  feed.close()
  await sandbox.close()
})

/** The first ticker that differs from the one held now. */
const nextMove = (ticker$: Observable<Ticker | undefined>, known?: Ticker) =>
  firstValueFrom(
    ticker$.pipe(
      filter(ticker => ticker !== undefined && ticker !== known),
      timeout(4000),
    ),
  )

it('shows moving prices, and goes on by itself after the exchange was away', async () => {
  // Loading over HTTP first gives a known ticker to compare with; otherwise the first ticker to
  // arrive would already pass for a move.
  await tickers.fetchAndCacheTickersForPairs()
  const seeded = tickers.getTicker('XBT', 'USD')
  expect(seeded?.price).toBeGreaterThan(0)

  const stop = tickers.subscribeTickers([['XBT', 'USD']])
  // Subscribed as 'XBT' but watched as 'BTC/USD': both names have to lead to the same ticker.
  const bitcoin$ = tickers.createSubject('BTC/USD')
  feed.start()
  await nextMove(bitcoin$, seeded)

  // The new sandbox must take the old port, because the feed was made with a fixed URL.
  const { port } = new URL(sandbox.url)
  await sandbox.close()
  await vi.waitFor(() => expect(feed.isOpen).toBe(false))
  // Read only once the socket is closed, so that a late update from the old exchange is not taken
  // for one from the new.
  const last = tickers.getTicker('XBT', 'USD')
  useExchange(await createSandbox({ seed: 'live markets', port: Number(port) }))
  await nextMove(bitcoin$, last)
  stop()
})

it('loads the markets of the region and lists the most traded first', async () => {
  await tickers.fetchAndCacheTickersForPairs()
  assetValueConversionService.initialize(
    Object.keys(tickers.getAllTickers()).map(symbol => {
      const [base = '', quote = ''] = symbol.split('/')
      return { base, quote }
    }),
  )
  const { store } = startStore([
    ...createAssetsEffects(client),
    ...createInstrumentsEffects(feed),
    ...createAssetsCollectionEffects({ getAllTickers: () => tickers.getAllTickers() }),
  ])
  for (const load of [loadAssets, loadPairs, loadGeorestrictedPairs]) store.dispatch(load())

  // The loads finish in their own time. Waiting for more than 100 viewable pairs keeps the list
  // handed over below from being empty.
  await vi.waitFor(() => expect(viewableAssetPairIdsSelector(store.getState()).length).toBeGreaterThan(100))
  store.dispatch(setSpotMarginAssetPairs(viewableAssetPairIdsSelector(store.getState())))
  // The order is worked out after the dispatch, so the first entry means something only when the
  // preparation is over.
  await vi.waitFor(() => expect(isPreparingAssetPairsOrderSelector(store.getState())).toBe(false))

  const [first] = spotMarginAssetPairsSelector(store.getState())
  expect(first).toEqual({ assetPairId: 'XBTUSD', base: 'XBT', quote: 'USD', tradeType: 'spot' })
  await vi.waitFor(() =>
    expect(assetPairHasIndexSelector(store.getState(), { base: 'XBT', quote: 'USD' })).toBe(true),
  )
  // One market without a ticker would hold back every list that it is in.
  const isSilent = ({ base_asset, quote_asset }: AssetPair) => !tickers.getTicker(base_asset, quote_asset)
  expect(pairsSelector(store.getState()).filter(isSilent)).toEqual([])
})

it('keeps an order book full and in order while it moves', async () => {
  // Lets this test run alone too, without the first one having started the feed.
  feed.start()
  const books = new OrderBookService({ frontendFeed: feed, futuresFeed: feed, pauseInMs: 10 })
  // Holds each distinct pair of best bid and ask. More than two of them show that the book has
  // moved and was not just delivered again.
  const spreads = new Set<string>()
  const stop = books.subscribeBook({ base: 'XBT', quote: 'USD' }, { depth: 1000 }, book => {
    // A book that is not initialized need not hold 1000 levels a side, so the checks wait for it.
    if (!book.isInitialized) return
    expect([book.getAsks().length, book.getBids().length]).toEqual([1000, 1000])
    expect(book.getBestBid()).toBeLessThan(book.getBestAsk() ?? 0)
    spreads.add(`${book.getBestBid()} ${book.getBestAsk()}`)
  })
  await vi.waitFor(() => expect(spreads.size).toBeGreaterThan(2), 5000)
  stop()
})
