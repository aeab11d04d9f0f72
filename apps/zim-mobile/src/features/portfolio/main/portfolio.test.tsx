import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { isMatch } from 'es-toolkit/compat'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { BalancesActions } from '@veltra/api/apiSlice'
import { signalTickersInitialized } from '@veltra/api/apiSlice/actions/tickers'
import { learnTime } from '@veltra/api/exchangeTime'
import { setFeatureFlags, setQuote } from '@veltra/app-shared/appShared'
import { setAuthenticated, setCsrfAuth } from '@veltra/authentication/auth'
import {
  earnListAllocations,
  earnListStrategies,
  earnSetAllocations,
  earnSetError,
} from '@veltra/earn/actions'
import type { Action } from '@veltra/framework/createAction'
import { addLoadingAction, markLoadingFailed } from '@veltra/framework/loading'
import { setDepositStatuses } from '@veltra/funding/deposits/actions'
import { setHasFuturesAccount } from '@veltra/futures/slice/actions'
import { storeBundledPositions } from '@veltra/margin/positions/actions'
import { loadTickers } from '@veltra/market-data/tickers/actions'
import { getCurrentRoute } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { MARKETS } from '@veltra/orders/testing'
import {
  applySettings,
  setUserNftWallet,
  setUserNftWalletError,
  transferSent,
} from '@veltra/portfolio/balances/actions'
import { portfolioChartTypeSelector } from '@veltra/portfolio/balances/selectors'
import { toLedgerRecord } from '@veltra/portfolio/balances/sentTransfers'
import {
  loadHistoricalBalances,
  setHistoricalBalances,
  setHistoricalBalancesError,
  setHistoricalBalancesSpot,
} from '@veltra/portfolio/history/actions'
import { renderScreen } from '../../../testing'
import { BalancesScreen } from './screens/BalancesScreen'

const market = vi.hoisted(() => ({ isLoaded: true }))
const getPrice = vi.hoisted(() => (asset: string) => ({ USD: 1, BTC: 50_000, XBT: 50_000 })[asset] ?? null)
vi.mock('@veltra/market-data/conversion', async load => ({
  ...(await load<object>()),
  useAssetValueConversion: () => ({ loaded: market.isLoaded, getConvertedPrice: getPrice }),
  useAssetValueConvertPrice: getPrice,
}))
vi.mock('@veltra/portfolio/nft/useFetchNftBalance', () => ({
  useFetchNftBalance: () => ({ isLoading: false }),
}))
vi.mock('@veltra/portfolio/nft/useNftOpenOffers', () => ({ useNftOpenOffers: () => ({}) }))

beforeEach(() => {
  vi.useFakeTimers({ shouldAdvanceTime: true })
  market.isLoaded = true
})
afterEach(() => {
  vi.useRealTimers()
  learnTime(Date.now())
})

const hold = (balances: Record<string, string>) => {
  const entries = Object.entries(balances).map(([asset, balance]) => [
    asset,
    { asset, balance, has_history: true },
  ])
  return BalancesActions.store({}, Object.fromEntries(entries))
}

const SIGNED_IN = [
  setAuthenticated(true),
  setCsrfAuth('token'),
  earnSetAllocations({ items: [], converted_asset: 'USD' }),
  storeBundledPositions({}),
  setHasFuturesAccount(false),
  setUserNftWallet({ userNftBalances: 0, nftTotalAmount: 0 }),
  ...MARKETS,
]
const show = (...actions: Action[]) =>
  renderScreen(BalancesScreen, ...SIGNED_IN, signalTickersInitialized(), ...actions)
const total = () => screen.queryByTestId('portfolioBalance')?.textContent?.replace(/[$,]/g, '')

const DEPOSIT = { reference_id: 'D', asset: 'EUR', amount: '50', method: 'SEPA', status: 'Pending' }

it.each([
  ['is signed out', 'Your balances start here', () => renderScreen(BalancesScreen)],
  ['owns nothing', 'Your balances start here', () => show(hold({}))],
  ['has just paid in', 'Deposit initiated', () => show(hold({}), setDepositStatuses([DEPOSIT]))],
])('tells who %s: %s', (_, text, open) => {
  open()
  expect(screen.getByText(text)).toBeTruthy()
})

it('shows no figures before the balances and their prices are there', () => {
  market.isLoaded = false
  show(hold({ XBT: '0.2' }))
  expect(total()).toBeUndefined()
  expect(screen.queryByText('Your balances start here')).toBeNull()
})

it('shows the total, and each asset with its share', async () => {
  show(hold({ XBT: '0.03', USD: '500' }))
  await waitFor(() => expect(Number(total())).toBe(2000))
  const shares = screen.getAllByTestId(/^assetAllocationPercentage/).map(share => share.textContent)
  expect(shares).toEqual(['75.00 %', '25.00 %'])
  fireEvent.click(screen.getByTestId('assetAllocationPercentage0'))
  await waitFor(() =>
    expect(getCurrentRoute()).toMatchObject({ name: Routes.PortfolioAsset, params: { assetId: 'XBT' } }),
  )
})

it.each([
  ['0', 'No assets to show'],
  ['0.01', 'You only have small balances, which are hidden'],
])('says why no asset is listed for who holds %s dollars', async (balance, text) => {
  show(hold({ USD: balance }), applySettings({ showAllAssets: false }))
  expect(await screen.findByText(text)).toBeTruthy()
})

it('lists the money on its way to futures, which no wallet counts', async () => {
  const record = toLedgerRecord({ asset: 'USD', amount: 300, id: 'T' })
  show(hold({ USD: '500' }), transferSent({ record, balanceBefore: 800 }))
  await waitFor(() => expect(Number(total())).toBe(800))
  expect(screen.getByText('Transfer to futures')).toBeTruthy()
})

it('keeps what it knows when a load fails, says what the total lacks, and loads that again', async () => {
  const history = {
    dates: [1, 2],
    historical_balances_per_asset_category: [{ historical_balances: ['300', '400'] }],
    quote: 'USD',
  }
  const { store, dispatched } = show(hold({ USD: '500' }), setHistoricalBalances(history))
  await waitFor(() => expect(Number(total())).toBe(500))
  const fail = (action: Action) => act(() => void store.dispatch(action))
  act(() => void store.dispatch(setHistoricalBalancesError('all')))
  expect(screen.queryByText('$400.00')).toBeNull()
  fail(BalancesActions.fetchError('EGeneral:Unavailable'))
  expect(Number(total())).toBe(500)
  expect(screen.getByText('Not up to date: Spot')).toBeTruthy()
  expect(screen.getByText('US Dollar')).toBeTruthy()

  fail(setUserNftWallet({ userNftBalances: null, nftTotalAmount: 0 }))
  fail(setUserNftWalletError(true))
  expect(screen.getByText('Without NFTs')).toBeTruthy()
  expect(Number(total())).toBe(500)
  fail(setFeatureFlags({ appErrorStatesEnabled: true }))
  expect(total()).toBe('-')
  // The highest point of the chart is no longer the value of now.
  expect(screen.getByText('$400.00')).toBeTruthy()
  fireEvent.click(screen.getByRole('button', { name: 'Try again' }))
  expect(dispatched).toContainEqual(BalancesActions.fetchDirect())
})

it('keeps nobody from a withdrawal because what can earn doesn’t load', async () => {
  show(hold({ USD: '500' }), addLoadingAction(earnListStrategies.type))
  await waitFor(() => expect(Number(total())).toBe(500))
  expect(screen.queryByRole('button', { name: 'Withdraw' })).toBeNull()
  await act(() => vi.advanceTimersByTimeAsync(4000))
  fireEvent.click(screen.getByRole('button', { name: 'Withdraw' }))
  await waitFor(() => expect(getCurrentRoute()?.name).toBe(Routes.Funding))
})

it('charts the time frame that was chosen', async () => {
  const series = { dates: [1, 2], historical_balances_per_asset_category: [] }
  const { dispatched } = show(hold({ USD: '500' }), setHistoricalBalances(series as never))
  fireEvent.click(await screen.findByText('1Y'))
  await waitFor(() =>
    expect(dispatched).toContainEqual(
      expect.objectContaining({ payload: expect.objectContaining({ intervalKey: '1Y', quote: 'USD' }) }),
    ),
  )
})

it('compares the spot account with its last day in the same currency, and loads each new day', async () => {
  // Its day ends when that of the exchange does, not when the user's does.
  vi.setSystemTime(new Date('2026-06-12T11:59:00Z'))
  learnTime(Date.parse('2026-06-12T23:59:00Z'))
  const tellHistory = (quote: string, value: string, day: string) =>
    setHistoricalBalancesSpot({
      // Noon where the user is: the day is shown as it is there.
      dates: [Date.parse(`${day}T12:00`) / 1000],
      historical_balances_per_asset_category: [{ historical_balances: [value] }],
      quote,
      intervalKey: '1M',
    })
  const { store, dispatched } = show(hold({ USD: '500' }), tellHistory('USD', '400', '2026-06-12'))
  const tell = (action: Action) => act(() => void store.dispatch(action))
  const spot = () => screen.getByTestId('portfolioSpotValue').textContent
  const countLoads = (quote: string) =>
    dispatched.filter(({ type, payload }) => {
      const isLoad = type === loadHistoricalBalances.type
      return isLoad && isMatch(payload as object, { assetCategory: 'spot', quote })
    }).length
  await waitFor(() => expect(spot()).toContain('+25.00'))
  expect(countLoads('USD')).toBe(1)

  await act(() => vi.advanceTimersByTimeAsync(60_000))
  expect(countLoads('USD')).toBe(2)
  expect(spot()).toMatch(/Jun 12.*25.00/)
  tell(tellHistory('USD', '1000', '2026-06-13'))
  expect(spot()).toMatch(/Jun 13.*-50.00/)

  tell(setQuote('EUR'))
  expect(countLoads('EUR')).toBe(1)
  expect(spot()).not.toContain('50.00')
  tell(tellHistory('EUR', '500', '2026-06-13'))
  expect(spot()).toContain('0.00')
})

it('waits for the rewards in another currency, and calls them missing only after a failure', async () => {
  const { store } = show(hold({ USD: '500' }), setFeatureFlags({ stakeRestrictedCountries: [] }))
  const rewards = () => screen.getByTestId('portfolioStakeAmount').textContent
  const tell = (action: Action) => act(() => void store.dispatch(action))
  await waitFor(() => expect(rewards()).toMatch(/Total rewards.*0.00/))
  tell(setQuote('EUR'))
  expect(rewards()).not.toContain('–')
  tell(earnSetError(earnListAllocations.type, 'EGeneral:Unavailable' as never))
  expect(rewards()).toContain('–')
})

it('tells the headers of all pages which chart really shows', async () => {
  const { store } = show(hold({ USD: '500' }), setFeatureFlags({ portfolioPnlChartEnabled: true }))
  fireEvent.click(await screen.findByText('Profit and loss'))
  await waitFor(() => expect(portfolioChartTypeSelector(store.getState())).toBe('pnl'))
  act(() => void store.dispatch(setFeatureFlags({ portfolioPnlChartEnabled: false })))
  await waitFor(() => expect(portfolioChartTypeSelector(store.getState())).toBe('balance'))
})

it('says that assets couldn’t be loaded, not that there are none, and offers to load the prices again', async () => {
  market.isLoaded = false
  const { dispatched } = renderScreen(BalancesScreen, ...SIGNED_IN, markLoadingFailed(loadTickers.type))
  expect(await screen.findByText('We couldn’t load your assets')).toBeTruthy()
  fireEvent.click(screen.getByRole('button', { name: 'Try again' }))
  expect(dispatched).toContainEqual(loadTickers())
})
