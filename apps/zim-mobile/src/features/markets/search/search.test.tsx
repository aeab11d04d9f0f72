import { act, fireEvent, renderHook, screen } from '@testing-library/react'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { signalTickersInitialized } from '@veltra/api/apiSlice'
import type { Asset, AssetPair } from '@veltra/api/operations/marketRecords'
import { setFuturesSignedIn, storeFuturesInstruments } from '@veltra/futures/slice/actions'
import { createFuturesSymbol } from '@veltra/futures/symbols/createFuturesSymbol'
import { setAssets, setGeorestrictedPairNames, setPairs } from '@veltra/market-data/assets/actions'
import { removeAssetPairBookmark, storeBookmarksPairs } from '@veltra/market-data/assetsList/actions'
import { requestRecentSearchMarketsUpdate, setRecentSearchMarkets } from '@veltra/market-data/marketsSearch'
import { TickersService } from '@veltra/market-data/tickers/TickersService'
import { getCurrentRoute } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { renderScreen, stateAfter } from '../../../testing'
import { usePopularMarkets } from './hooks/usePopularMarkets'
import { useSearchRenderContentType } from './hooks/useSearchRenderContentType'
import { MarketsSearch } from './screens/MarketsSearch'
import { MarketSearchIdsSelector } from './state/searchIds'
import { cleanQuery, searchMarkets } from './state/searchMarkets'

/** By how much they trade. The last has no record of its base. */
const PAIRS = ['XBT/USD', 'ETH/USD', 'ETH/XBT', 'USDC/EUR', 'SOL/USD', 'ADA/USD', 'DOT/USD', 'NEW/USD'].map(
  market => market.split('/') as [string, string],
)
const MARKETS = [
  setAssets(
    [
      ['XBT', 'Bitcoin'],
      ['ETH', 'Ether'],
      ['USDC', 'USD Coin'],
      ['SOL', 'Solana'],
      ['ADA', 'Cardano'],
      ['DOT', 'Polkadot'],
      ['USD', 'US Dollar'],
      ['EUR', 'Euro'],
    ].map(([asset, name]) => ({ asset, name }) as Asset),
    'currency',
  ),
  setPairs(
    PAIRS.map(([base_asset, quote_asset]) => {
      const names = { name: base_asset + quote_asset, base_asset, quote_asset }
      return { ...names, leverage_buy: [], leverage_sell: [] } as unknown as AssetPair
    }),
    'currency',
  ),
  setGeorestrictedPairNames(PAIRS.map(names => names.join(''))),
]
const TICKERS = Object.fromEntries(
  PAIRS.map((names, place) => [names.join('/').replace('XBT', 'BTC'), { volume: 100 - place, ask: 5 }]),
)
const getRecords = () =>
  MarketSearchIdsSelector(stateAfter(...MARKETS), { tickers: TICKERS, getConvertedPrice: () => 1 })

beforeEach(() => {
  vi.useFakeTimers({ shouldAdvanceTime: true })
  vi.spyOn(TickersService.prototype, 'getAllTickers').mockReturnValue(TICKERS)
  vi.spyOn(TickersService.prototype, 'getTicker').mockReturnValue({ ask: 5 })
})
afterEach(() => void vi.useRealTimers())

it.each([
  ['btc', 'XBTUSD ETHXBT'],
  ['bitcoin ', 'XBTUSD ETHXBT'],
  ['Eth', 'ETHUSD ETHXBT'],
  ['eth/usd', 'ETHUSD'],
  ['eth  usd', 'ETHUSD'],
  ['btc/eth', 'ETHXBT'],
  // What is traded comes before what is paid with.
  ['usd', 'USDCEUR XBTUSD ETHUSD SOLUSD ADAUSD DOTUSD NEWUSD'],
  ['new', 'NEWUSD'],
  ['coin', ''],
  [' eth', ''],
  ['e', ''],
])('finds the markets of which a name begins with "%s"', (query, ids) => {
  const found = searchMarkets(getRecords(), cleanQuery(query))
  expect(found.map(({ assetPairId }) => assetPairId).join(' ')).toBe(ids)
})

it('finds a future by the name that lists give it', () => {
  const state = stateAfter(
    ...MARKETS,
    setFuturesSignedIn(true),
    storeFuturesInstruments([createFuturesSymbol({ symbol: 'PF_XBTUSD' })!]),
  )
  const records = MarketSearchIdsSelector(state, { tickers: TICKERS, getConvertedPrice: () => 1 })
  expect(searchMarkets(records, 'btc perp').map(({ assetPairId }) => assetPairId)).toEqual(['PF_XBTUSD'])
})

it('suggests the two great markets and three more in US dollars', () => {
  const { result } = renderHook(() => usePopularMarkets(getRecords()))
  expect(result.current.map(({ assetPairId }) => assetPairId)).toEqual([
    'XBTUSD',
    'ETHUSD',
    'SOLUSD',
    'ADAUSD',
    'DOTUSD',
  ])
})

it.each([
  [2, 2, 1, 'searchList'],
  [2, 2, 0, 'emptyState'],
  // The query of the results follows the field.
  [1, 4, 1, 'recentSearches'],
  [4, 0, 0, 'recentSearches'],
])('shows, with %s letters typed, %s searched for and %s found, %s', (typed, searched, found, content) => {
  const lengths = { inputSearchLength: typed, searchLength: searched, dataLength: found }
  const { result } = renderHook(() =>
    useSearchRenderContentType({ ...lengths, recentSearchMarketsLength: 1, forcePopularMarkets: false }),
  )
  expect(result.current).toBe(content)
})

const listResults = () =>
  screen
    .queryAllByRole('button', { name: /^Market Search Result/ })
    .map(row => row.getAttribute('aria-label')?.slice('Market Search Result '.length))
const type = async (text: string) => {
  fireEvent.change(screen.getByPlaceholderText('Code or name'), { target: { value: text } })
  await act(() => vi.advanceTimersByTimeAsync(400))
}
const press = (name: string) => fireEvent.click(screen.getByRole('button', { name }))

it('shows recent markets, then what was found, and opens and remembers what is pressed', async () => {
  const { dispatched } = renderScreen(
    MarketsSearch,
    ...MARKETS,
    setRecentSearchMarkets(['SOLUSD', 'GONE']),
    storeBookmarksPairs([{ symbol: 'ETHXBT', type: 'spot' }]),
  )
  expect(listResults()).toEqual(['SOL USD'])
  await type('eth/')
  expect(screen.getByPlaceholderText<HTMLInputElement>('Code or name').value).toBe('eth')
  expect(listResults()).toEqual(['ETH USD', 'ETH BTC'])

  const pressTab = () => fireEvent.click(screen.getByRole('tab', { name: 'Favorites' }))
  pressTab()
  expect(listResults()).toEqual(['ETH BTC'])
  pressTab()
  press('Remove from favorites ETH BTC')
  expect(dispatched).toContainEqual(removeAssetPairBookmark('ETHXBT', 'Favourite button'))

  press('Market Search Result ETH USD')
  expect(dispatched).toContainEqual(requestRecentSearchMarketsUpdate('ETHUSD', 5))
  expect(getCurrentRoute()).toMatchObject({
    name: Routes.AssetPairDetails,
    params: { baseSymbol: 'ETH', quoteSymbol: 'USD' },
  })
})

it('finds futures that are listed only once the search is open', async () => {
  const { store } = renderScreen(MarketsSearch, ...MARKETS, setFuturesSignedIn(true))
  await type('btc perp')
  expect(listResults()).toEqual([])
  expect(screen.queryByRole('button', { name: 'Clear search' })).toBeNull()
  act(() => void store.dispatch(storeFuturesInstruments([createFuturesSymbol({ symbol: 'PF_XBTUSD' })!])))
  expect(listResults()).toEqual(['PF_XBTUSD'])
})

it('puts the market that is traded most first once that is known', async () => {
  const { store } = renderScreen(MarketsSearch, ...MARKETS)
  await type('usd')
  vi.spyOn(TickersService.prototype, 'getAllTickers').mockReturnValue({ 'SOL/USD': { volume: 1 } })
  act(() => void store.dispatch(signalTickersInitialized()))
  expect(listResults().slice(0, 2)).toEqual(['USDC EUR', 'SOL USD'])
})

it('says when nothing was found, and clears the search', async () => {
  renderScreen({ screen: MarketsSearch, params: { forcePopularMarkets: true } }, ...MARKETS)
  await type('zzz')
  expect(listResults()).toEqual([])
  press('Clear search')
  await act(() => vi.advanceTimersByTimeAsync(400))
  expect(listResults()).toHaveLength(5)
})

it('shows the first matches also to who had scrolled down', async () => {
  renderScreen(MarketsSearch, ...MARKETS)
  await type('usd')
  let scroller = screen.getByRole('button', { name: 'Market Search Result BTC USD' }).parentElement
  while (scroller && getComputedStyle(scroller).overflowY !== 'auto') scroller = scroller.parentElement
  scroller!.scrollTop = 500
  await type('btc')
  expect(scroller!.scrollTop).toBe(0)
})

it('hands the market that is picked for an alert over to its form, with the price', () => {
  const { dispatched } = renderScreen(
    { screen: MarketsSearch, params: { isCreatingPriceAlert: true, forcePopularMarkets: false } },
    ...MARKETS,
  )
  press('Market Search Result BTC USD')
  const form = dispatched.find(({ type: name }) => name === 'PRICE_ALERTS/SET_ALERT_FORM')
  expect(JSON.parse(JSON.stringify(form?.payload))).toMatchObject({ asset: 'XBT/USD', instrument: null })
  expect(dispatched.map(({ type: name }) => name)).not.toContain(requestRecentSearchMarketsUpdate.type)
})
