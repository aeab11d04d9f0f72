/*
 * Covers how market lists are sorted, filtered and bookmarked. The sorting and filtering functions
 * are called directly with fixed facts, while the collection effects run in a store with a
 * hand-driven clock, to show when a list is stored and when it is sorted again. Tickers reach the
 * effects through a function, so a test can change them between two actions. Bookmark changes are
 * folded over a plain list without a store.
 */
import { describe, expect, it } from 'vitest'
import { signalTickersInitialized } from '@veltra/api/apiSlice/actions/tickers'
import type { AssetPair } from '@veltra/api/operations/marketRecords'
import { setAssetPairsBookmark } from '@veltra/app-shared/appState/actions'
import { createClock } from '@veltra/testing/runEffect'
import { startStore } from '@veltra/testing/startStore'
import { setPairs } from '../assets/actions'
import type { SortDirection } from '../collections'
import { resetFilters, setSpotMarginSortBy, setSpotMarginTimePeriodFilter } from '../homeFilters/actions'
import type { SpotSortBy } from '../homeFilters/filters'
import { fetchVolumeError, storeVolumeData } from '../markets/actions'
import { addAssetPairBookmark, removeAssetPairBookmark, setSpotMarginAssetPairs } from './actions'
import { changeBookmarks } from './changeBookmarks'
import { createAssetsCollectionEffects } from './effects'
import { filterAssetPairs, filterBookmarks, type MarketFilter } from './filterMarkets'
import { sortMarkets, type MarketFacts } from './sortMarkets'

/**
 * An empty leverage_buy makes a pair spot-only for the filters, and a pair without launch_time has
 * no listing date to sort by.
 */
const pair = (base_asset: string, launch_time?: number, leverage_buy: number[] = []) =>
  ({ name: `${base_asset}USD`, base_asset, quote_asset: 'USD', launch_time, leverage_buy }) as AssetPair

const PAIRS = {
  XBTUSD: pair('XBT', 10, [2, 3]),
  ETHUSD: pair('ETH', 20),
  ADAUSD: pair('ADA'),
  NEWUSD: pair('NEW', 30),
}
const MARKETS = ['ADAUSD', 'NEWUSD', 'XBTUSD', 'ETHUSD'].map(symbol => ({ symbol, type: 'spot' as const }))
/**
 * Tickers are keyed with BTC where the pairs say XBT, so a lookup must translate the name. NEW has
 * no ticker at all and ADA has no change, which gives the sort missing values to place.
 */
const FACTS: MarketFacts = {
  pairs: PAIRS,
  instruments: {},
  appQuote: 'USD',
  tickers: {
    'BTC/USD': { price: 90_000, volume: 10, last24HrChange: -1 },
    'ETH/USD': { price: 3000, volume: 1000, last24HrChange: 5 },
    'ADA/USD': { price: 0.4, volume: 100 },
  },
}

describe('the order of the markets', () => {
  // Volume is weighed by price: ETH has 1000 × 3000 = 3,000,000, XBT 10 × 90,000 = 900,000 and ADA
  // 100 × 0.4 = 40. Markets without a value come last in both directions, such as NEW by volume
  // and ADA by listing date. For tickers, "desc" runs from A to Z, and XBT is placed as BTC,
  // between ADA and ETH.
  it.each<[SpotSortBy, SortDirection, string]>([
    ['volume', 'desc', 'ETH XBT ADA NEW'],
    ['volume', 'asc', 'ADA XBT ETH NEW'],
    ['price', 'desc', 'XBT ETH ADA NEW'],
    ['last24HrChange', 'desc', 'ETH XBT ADA NEW'],
    ['ticker', 'desc', 'ADA XBT ETH NEW'],
    ['ticker', 'asc', 'NEW ETH XBT ADA'],
    ['listDate', 'desc', 'NEW ETH XBT ADA'],
    ['listDate', 'asc', 'XBT ETH NEW ADA'],
  ])('by %s, %s: %s', (sortBy, direction, order) => {
    const sorted = sortMarkets(MARKETS, { sortBy, direction, period: '24h' }, FACTS)
    expect(sorted?.map(({ symbol }) => symbol.replace('USD', '')).join(' ')).toBe(order)
  })

  // At 150 yen to the dollar, the future's 3001 becomes 450,150 and ETH's 3000 becomes 450,000, so
  // the future ranks just above it. Converting the future alone would lift it over XBT's 90,000
  // and fail the test.
  it('counts futures in the currency of the other markets', () => {
    const future = { symbol: 'PF_ETHUSD', type: 'futures' as const }
    const order = { sortBy: 'price', direction: 'desc', period: '24h' } as const
    const tickers = { ...FACTS.tickers, PF_ETHUSD: { price: 3001 }, 'USD/JPY': { price: 150 } }
    const sorted = sortMarkets([...MARKETS, future], order, { ...FACTS, tickers, appQuote: 'JPY' })
    expect(sorted?.map(({ symbol }) => symbol)).toEqual(['XBTUSD', 'PF_ETHUSD', 'ETHUSD', 'ADAUSD', 'NEWUSD'])
  })

  it('stays as it is without tickers, and is unknown without the data of the period', () => {
    const order = { sortBy: 'volume', direction: 'desc', period: '24h' } as const
    // The check is for the same array, not an equal one: without tickers nothing is copied or
    // reordered.
    expect(sortMarkets(MARKETS, order, { ...FACTS, tickers: {} })).toBe(MARKETS)
    // Undefined differs from an unsorted list: it says that the order can't be known until the
    // volumes of the week arrive.
    expect(sortMarkets(MARKETS, { ...order, period: '1w' }, FACTS)).toBeUndefined()
  })

  it('waits for the volumes of the period, which find the list of before', async () => {
    const clock = createClock()
    const effects = createAssetsCollectionEffects({ getAllTickers: () => FACTS.tickers, scheduler: clock })
    const { store } = startStore(effects)
    // Reads the flag and the list together, since each step must get both right.
    const read = () => {
      const { assetPairs, isPreparingAssetPairsOrder } = store.getState().assetsList
      return [isPreparingAssetPairsOrder, assetPairs.join(' ')]
    }
    // The period is set before the list, so the list arrives when no weekly volumes are stored. It
    // is kept in the given order, with the flag up.
    store.dispatch(setSpotMarginTimePeriodFilter('1w'))
    store.dispatch(setSpotMarginAssetPairs(['XBTUSD', 'ETHUSD', 'NEWUSD']))
    await clock.pass()
    expect(read()).toEqual([true, 'XBTUSD ETHUSD NEWUSD'])

    // A failed request ends the wait, and the unsorted list stays in use.
    store.dispatch(fetchVolumeError({ period: '1w', error: 'Offline' }))
    expect(read()).toEqual([false, 'XBTUSD ETHUSD NEWUSD'])
    // Another account may trade others.
    store.dispatch(setSpotMarginAssetPairs(['XBTUSD', 'ETHUSD']))
    // With the failure known, a new list is taken over at once and doesn't raise the flag again.
    // NEWUSD is gone because the new list replaces the old one.
    expect(read()).toEqual([false, 'XBTUSD ETHUSD'])

    // Late volumes still sort the list: 9 against 7 puts ETHUSD first.
    store.dispatch(storeVolumeData({ period: '1w', assetPairs: { ETHUSD: 9, XBTUSD: 7 }, updated: 0 }))
    await clock.pass()
    expect(read()).toEqual([false, 'ETHUSD XBTUSD'])
  })

  it('follows prices that come only after the list', async () => {
    const clock = createClock()
    // The effects read this variable through the function at each call, so assigning it later
    // changes what they see.
    let tickers: MarketFacts['tickers'] = {}
    const { store } = startStore(
      createAssetsCollectionEffects({ getAllTickers: () => tickers, scheduler: clock }),
    )
    store.dispatch(setPairs(Object.values(PAIRS), 'currency'))
    store.dispatch(setSpotMarginAssetPairs(['XBTUSD', 'ETHUSD']))
    tickers = FACTS.tickers
    // The list was stored while there were no prices; this signal makes the effects sort it again,
    // by volume in money, which puts ETHUSD first.
    store.dispatch(signalTickersInitialized())
    await clock.pass()
    expect(store.getState().assetsList.assetPairs).toEqual(['ETHUSD', 'XBTUSD'])
  })

  it('is that of the defaults again once the filters are reset', async () => {
    const clock = createClock()
    const { store } = startStore(
      createAssetsCollectionEffects({ getAllTickers: () => FACTS.tickers, scheduler: clock }),
    )
    const read = () => store.getState().assetsList.assetPairs.join(' ')
    store.dispatch(setPairs(Object.values(PAIRS), 'currency'))
    store.dispatch(setSpotMarginSortBy('ticker'))
    store.dispatch(setSpotMarginAssetPairs(['XBTUSD', 'ETHUSD', 'ADAUSD']))
    // Needs no clock step: a new list is sorted by the chosen order as it is stored. The reset
    // below changes only the filters, and its new order shows after the clock has passed.
    expect(read()).toBe('ADAUSD XBTUSD ETHUSD')
    store.dispatch(resetFilters('SpotMargin'))
    await clock.pass()
    // Back to volume, highest first: 3,000,000, then 900,000, then 40.
    expect(read()).toBe('ETHUSD XBTUSD ADAUSD')
  })
})

describe('the filters of the market lists', () => {
  // Empty quotes allow every quote currency. XBTUSD alone has leverage, so it is the margin market
  // and ETHUSD the spot-only one.
  it.each<[MarketFilter, string]>([
    [{ product: 'all', quotes: [] }, 'XBTUSD ETHUSD'],
    [{ product: 'marginOnly', quotes: ['USD'] }, 'XBTUSD'],
    [{ product: 'spotOnly', quotes: [] }, 'ETHUSD'],
    [{ product: 'all', quotes: ['EUR'] }, ''],
  ])('%o leave %s', (filter, rest) => {
    // GONEUSD has no entry among the pairs and must drop out under every filter.
    const rows = filterAssetPairs(['XBTUSD', 'GONEUSD', 'ETHUSD'], PAIRS, filter)
    expect(rows.map(({ assetPairId }) => assetPairId).join(' ')).toBe(rest)
  })

  it('hide futures from those who may not trade them', () => {
    const bookmarks = [{ symbol: 'PF_XBTUSD', type: 'futures' as const }]
    const instruments = { PF_XBTUSD: { symbol: 'PF_XBTUSD', pair: 'XBT/USD', marketDescription: 'Perp' } }
    const futures = { isRestricted: false, hasLoaded: true, instruments }
    const filter: MarketFilter = { product: 'all', quotes: [] }
    // Base and quote come from the instrument's pair, "XBT/USD", and not from the symbol.
    expect(filterBookmarks(bookmarks, PAIRS, filter, futures)).toEqual([
      { assetPairId: 'PF_XBTUSD', base: 'XBT', quote: 'USD', tradeType: 'futures' },
    ])
    expect(filterBookmarks(bookmarks, PAIRS, filter, { ...futures, isRestricted: true })).toEqual([])
  })
})

// XBTUSD comes in twice with the first action and once more with the second, yet it is held once.
// The future stands ahead of it in the result, and removing ETHUSD leaves the others alone.
it('holds each favourite once', () => {
  const eventContext = 'Panel'
  const symbols = [
    setAssetPairsBookmark({ spot: ['XBTUSD', 'ETHUSD', 'XBTUSD'], futures: ['PF_XBTUSD'] }),
    addAssetPairBookmark({ assetPairId: 'XBTUSD', eventContext }),
    removeAssetPairBookmark('ETHUSD', eventContext),
  ].reduce<ReturnType<typeof changeBookmarks>>(changeBookmarks, [])
  expect(symbols.map(({ symbol }) => symbol)).toEqual(['PF_XBTUSD', 'XBTUSD'])
})
