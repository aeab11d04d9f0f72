import { act, fireEvent, screen } from '@testing-library/react'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { signalTickersInitialized } from '@veltra/api/apiSlice/actions/tickers'
import { setFeatureFlags } from '@veltra/app-shared/appShared'
import { setAuthenticated, setCsrfAuth } from '@veltra/authentication/auth'
import { setIsAuthLoading } from '@veltra/authentication/zimAuth'
import { earnListStrategies } from '@veltra/earn/actions'
import { addLoadingAction, markLoadingDone, markLoadingFailed } from '@veltra/framework/loading'
import { loadAllDepositMethods } from '@veltra/funding/deposits/actions'
import {
  initAssetPairsBookmark,
  storeBookmarksPairs,
  storeSpotMarginAssetPairs,
} from '@veltra/market-data/assetsList/actions'
import { setAssetPairsBookmark } from '@veltra/app-shared/appState/actions'
import { resetFilters, setFavoritesQuoteCurrencies } from '@veltra/market-data/homeFilters'
import { fetchVolume, storeVolumeData } from '@veltra/market-data/markets/actions'
import { loadTickers } from '@veltra/market-data/tickers/actions'
import { getCurrentRoute } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { MARKETS } from '@veltra/orders/testing'
import * as links from '@veltra/platform/links'
import { isFundingWidgetHiddenSelector } from '@veltra/portfolio/fundingWidget'
import { loadHistoricalBalances } from '@veltra/portfolio/history/actions'
import { loadAccountProfile } from '@veltra/user-account/actions'
import { renderScreen } from '../../../testing'
import { usePollVolumeData } from '@veltra/market-data/markets/polling'
import { HomeFilterPanel } from './screens/HomeFilterPanel'
import { HomeScreen } from './screens/HomeScreen'
import { MarketMenu } from './screens/MarketMenu'
import { FundingWidget } from './widgets/components/FundingWidget'
import { PortfolioValueComponent } from './widgets/components/PortfolioValue'
import { getChange } from './widgets/hooks/usePortfolioValue'

vi.mock('@veltra/market-data/tickers/hooks', async load => ({
  ...(await load<object>()),
  useTicker: () => ({ ask: 1e-7 }),
}))

beforeEach(() => void vi.useFakeTimers({ shouldAdvanceTime: true }))
afterEach(() => {
  vi.useRealTimers()
  vi.restoreAllMocks()
})

const pass = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms))
const press = (name: string) => fireEvent.click(screen.getByRole('button', { name }))
const listRows = () =>
  screen.queryAllByLabelText(/^Market List Item/).map(row => row.getAttribute('aria-label')?.slice(17))

const favorites = (...symbols: string[]) => [
  setAssetPairsBookmark({ spot: symbols, futures: [] }),
  storeBookmarksPairs(symbols.map(symbol => ({ symbol, type: 'spot' }))),
]
const LOADED = [...MARKETS, signalTickersInitialized(), storeSpotMarginAssetPairs(['SHIBUSD', 'XBTUSD'])]

it('sets the first favourites of who is new, and shows their places until then', async () => {
  const { dispatched, store } = renderScreen(HomeScreen, ...LOADED, setIsAuthLoading(false))
  expect(dispatched).toContainEqual(initAssetPairsBookmark())
  expect(screen.getByRole('progressbar')).toBeTruthy()
  act(() => favorites('XBTUSD').forEach(store.dispatch))
  expect(listRows()).toEqual(['BTC USD'])
})

it.each([
  ['no favourite', []],
  ['one future that they may not see', [{ symbol: 'PF_XBTUSD', type: 'futures' } as const]],
])('leads who has %s to the popular markets', (_case, bookmarks) => {
  renderScreen(HomeScreen, ...LOADED, ...favorites(), storeBookmarksPairs(bookmarks))
  press('Find markets')
  expect(getCurrentRoute()).toMatchObject({
    name: Routes.MarketsSearch,
    params: { forcePopularMarkets: true },
  })
})

it('offers to reset filters that leave nothing', () => {
  const { dispatched } = renderScreen(
    HomeScreen,
    ...LOADED,
    ...favorites('XBTUSD'),
    setFavoritesQuoteCurrencies(['EUR']),
  )
  expect(screen.getByRole('button', { name: 'Filters 1' })).toBeTruthy()
  press('Reset filters')
  expect(dispatched).toContainEqual(resetFilters('Favorites'))
  expect(listRows()).toEqual(['BTC USD'])
})

it('says when the markets could not be loaded, also where it knows favourites from before', () => {
  const { dispatched } = renderScreen(
    HomeScreen,
    ...MARKETS,
    ...favorites(...Array<string>(60).fill('XBTUSD')),
    markLoadingFailed(loadTickers.type),
  )
  expect(listRows()).toEqual([])
  expect(screen.queryByRole('button', { name: 'Load more' })).toBeNull()
  press('Try again')
  expect(dispatched).toContainEqual(loadTickers())
})

it.each([
  ['veltrazim://goToMarkets/SpotMargin', ['SHIB USD', 'BTC USD']],
  ['veltrazim://goToMarkets/spotmargin', ['BTC USD']],
  ['veltrazim://goToMarkets/SpotMargin?from=mail', ['BTC USD']],
  ['veltrazim://goToMarkets', ['BTC USD']],
])('opens the tab that %s names', async (link, rows) => {
  vi.spyOn(links, 'getInitialLink').mockResolvedValue(link)
  renderScreen(HomeScreen, ...LOADED, ...favorites('XBTUSD'))
  await pass(100)
  expect(listRows()).toEqual(rows)
})

it.each([
  [true, 'Favorites', ['Volume', '24h change', 'Price', 'Name'], false],
  [false, 'Favorites', ['Volume', '24h change', 'Price', 'Name', 'Listing date', 'Volatility'], true],
  [true, 'Futures', ['Volume', '24h change', 'Mark price', 'Name'], false],
  [true, 'Elsewhere', [], false],
])('with futures %s, offers for %s what all its markets have', (futuresEnabled, tab, keys, hasPeriod) => {
  const panel = { screen: HomeFilterPanel, params: { selectedTabId: tab } }
  renderScreen(panel, setFeatureFlags({ futuresEnabled, futuresTradingCountryRestrictions: [] }))
  const names = screen.queryAllByRole('button').map(button => button.textContent)
  expect(names.filter(name => keys.includes(name))).toEqual(keys)
  expect(names.includes('Volatility')).toBe(keys.includes('Volatility'))
  expect(!!screen.queryByText('Time period')).toBe(hasPeriod)
})

it('names a chosen quote that is no longer offered, so that it can be taken away', () => {
  const panel = { screen: HomeFilterPanel, params: { selectedTabId: 'Favorites' } }
  renderScreen(panel, ...LOADED, setFavoritesQuoteCurrencies(['CHF']))
  expect(screen.getByText('CHF')).toBeTruthy()
})

const PAIR = { assetPairId: 'SHIBUSD', base: 'SHIB', quote: 'USD', period: '24h' }
const SIGNED_IN = [setAuthenticated(true), setCsrfAuth('token')]

it('offers who is signed out only to follow a pair and to open it', async () => {
  renderScreen({ screen: MarketMenu, params: PAIR }, ...LOADED)
  for (const name of ['Create alert', 'Deposit', 'Withdraw']) expect(screen.queryByText(name)).toBeNull()
  press('Go to SHIB/USD')
  await pass(300)
  expect(getCurrentRoute()).toMatchObject({ name: Routes.AssetPairDetails, params: { baseSymbol: 'SHIB' } })
})

it('offers withdrawals only once it is known that nothing else takes their place', async () => {
  renderScreen(
    FundingWidget,
    ...SIGNED_IN,
    setFeatureFlags({ ENABLE_STAKING: true }),
    markLoadingFailed(loadAccountProfile.type),
    addLoadingAction(earnListStrategies.type),
  )
  expect(screen.queryByRole('button', { name: 'Withdraw' })).toBeNull()
  await pass(4000)
  expect(screen.getByRole('button', { name: 'Withdraw' })).toBeTruthy()
})

it('hides the way to deposits from who has none, not from who can’t load them', () => {
  const { store } = renderScreen(
    FundingWidget,
    ...SIGNED_IN,
    setFeatureFlags({ fundingWidgetExperiment: 'VARIANT' }),
    markLoadingFailed(loadAllDepositMethods.type),
  )
  expect(isFundingWidgetHiddenSelector(store.getState())).toBe(false)
  act(() => void store.dispatch(markLoadingDone(loadAllDepositMethods.type)))
  expect(isFundingWidgetHiddenSelector(store.getState())).toBe(true)
})

it('begins an alert at the price of the market, however small that is', async () => {
  renderScreen({ screen: MarketMenu, params: PAIR }, ...LOADED, ...SIGNED_IN)
  press('Create alert')
  await pass(300)
  expect(getCurrentRoute()).toMatchObject({
    name: Routes.CreateAlertPanel,
    params: { initialAsset: 'SHIB/USD', initialPrice: '0.0000001' },
  })
})

it('compares the portfolio with its latest past, however long the screen stays open', async () => {
  const { dispatched } = renderScreen(() => (
    <PortfolioValueComponent appQuote="USD" getFormattedValue={String} />
  ))
  const countLoads = () => dispatched.filter(({ type }) => type === loadHistoricalBalances.type).length
  expect(countLoads()).toBe(1)
  await pass(24 * 60 * 60_000)
  expect(countLoads()).toBe(2)
  for (const state of ['hidden', 'visible'] as const) {
    vi.spyOn(document, 'visibilityState', 'get').mockReturnValue(state)
    act(() => void document.dispatchEvent(new Event('visibilitychange')))
  }
  expect(countLoads()).toBe(3)
  // The page of the portfolio charts profits and losses from the same series.
  expect(dispatched.at(-1)).toMatchObject({
    type: loadHistoricalBalances.type,
    payload: { selectedAccountPnlTypes: ['futures', 'spot', 'staking'] },
  })
})

it('fetches the volumes of a period again as soon as they are old', async () => {
  const Poller = () => {
    usePollVolumeData({ period: '1w', isActive: true })
    return null
  }
  const { dispatched, store } = renderScreen(Poller)
  const count = () => dispatched.filter(({ type }) => type === fetchVolume.type).length
  expect(count()).toBe(1)
  act(() => void store.dispatch(storeVolumeData({ period: '1w', assetPairs: {}, updated: Date.now() })))
  await pass(15 * 60_000 - 2000)
  expect(count()).toBe(1)
  await pass(3000)
  expect(count()).toBe(2)
})

it.each([
  [102.5, 100, 2.5],
  [99, 100, -1],
  [100.001, 100, 0],
  [100, 0, undefined],
  [100, undefined, undefined],
])('compares %s with %s', (now, before, change) => {
  expect(getChange(now, before)).toBe(change)
})
