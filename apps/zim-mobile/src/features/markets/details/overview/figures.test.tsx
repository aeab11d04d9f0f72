import { act, fireEvent, screen } from '@testing-library/react'
import { beforeEach, expect, it, vi } from 'vitest'
import { setFeatureFlags } from '@veltra/app-shared/appShared'
import { setAuthenticated, setCsrfAuth } from '@veltra/authentication/auth'
import { markLoadingFailed } from '@veltra/framework/loading'
import {
  fetchFuturesFeeSchedules,
  fetchFuturesMarketOhlc,
  storeFuturesInstruments,
} from '@veltra/futures/slice/actions'
import { createFuturesSymbol } from '@veltra/futures/symbols/createFuturesSymbol'
import {
  fetchChartSummary,
  update1wSummary,
  update24hSummary,
} from '@veltra/market-data/assetPairDetails/actions'
import type { Ticker } from '@veltra/market-data/tickers/Ticker'
import { MARKETS } from '@veltra/orders/testing'
import { renderScreen } from '../../../../testing'
import { MarketDetailsNavBar } from '../navBar/MarketDetailsNavBar'
import { MarketStats } from '../stats/MarketStats'
import { Overview } from './Overview'

let ticker: Ticker | undefined
vi.mock('@veltra/market-data/tickers/hooks', async load => ({
  ...(await load<object>()),
  useTicker: () => ticker,
}))
vi.mock('@veltra/market-data/conversion/hooks', async load => ({
  ...(await load<object>()),
  useAssetValueConvertPrice: (_asset: string, _quote: string, { enabled = true } = {}) => (enabled ? 100 : 1),
}))
beforeEach(() => {
  ticker = undefined
})

const PAIR = { baseSymbol: 'XBT', quoteSymbol: 'USD' }
const SIGNED_IN = [...MARKETS, setAuthenticated(true), setCsrfAuth('token')]
const FUTURES = storeFuturesInstruments(
  ['PF_XBTUSD', 'FF_XBTUSD_991231'].flatMap(symbol => createFuturesSymbol({ symbol, tickSize: 0.5 }) ?? []),
)

const show = (tested: () => React.ReactNode, instrument?: string) =>
  renderScreen({ screen: tested, params: { ...PAIR, instrument } }, ...SIGNED_IN, FUTURES)
const NavBar = () => <MarketDetailsNavBar onBack={() => undefined} />
const read = () => document.body.textContent

it.each<[change: number, text: string]>([
  [12, '+12.00%'],
  [-1.5, '-1.50%'],
  [0, '0.00%'],
  [-0.001, '0.00%'],
])('shows a change of %d percent as %s', (last24HrChange, text) => {
  ticker = { price: 91_000, last24HrChange, volume: 5000 }
  show(NavBar)
  expect(screen.getByText(text)).toBeTruthy()
  expect(read()).toContain('$91,000.0')
  // Its worth in the user's currency.
  expect(read()).toContain('500.0K')
})

it('tells funding for perpetual contracts, and basis and expiry for those that end', () => {
  ticker = {
    price: 101,
    markPrice: 101,
    indexPrice: 100,
    relativeFundingRate: 0,
    relativeFundingRatePrediction: -0.0001,
    maturityTime: Date.now() + 3 * 24 * 3_600_000 + 5000,
  }
  const perpetual = show(MarketStats, 'PF_XBTUSD')
  expect(read()).toMatch(/Index\$100\.0.*0\.00000%\/-0\.01000%/)
  expect(read()).not.toMatch(/Basis|Expires/)
  perpetual.unmount()

  show(MarketStats, 'FF_XBTUSD_991231')
  expect(read()).toMatch(/Basis1\.00000%.*Expires in3 days/)
  expect(read()).not.toContain('Funding')
})

it('gives the change of the day in percent and in money, also for a coin worth next to nothing', () => {
  ticker = { price: 1.1, last24HrChange: 10 }
  const { unmount } = show(Overview)
  expect(read()).toContain('+10.00% 0.10 USD')
  unmount()
  ticker = { price: 0.00000812, last24HrChange: -5 }
  renderScreen({ screen: Overview, params: { ...PAIR, baseSymbol: 'SHIB' } }, ...SIGNED_IN)
  expect(read()).toContain('-5.00% 0.00000043 USD')
})

it('keeps the range of the week at least as wide as that of the day', () => {
  ticker = { price: 95, lowPrice24Hr: 90, highPrice24Hr: 105, volume: 2 }
  const assetPairId = 'XBTUSD'
  const { store } = renderScreen(
    { screen: Overview, params: PAIR },
    ...SIGNED_IN,
    update24hSummary({ assetPairId, summary: { low: 90, high: 105 } }),
    update1wSummary({ assetPairId, summary: { low: 91, high: 120, volume: 40 } }),
  )
  expect(store.getState().assetPairDetails.ohlc1wSummary[assetPairId]).toEqual({
    low: 90,
    high: 120,
    volume: 40,
  })
  expect(read()).toContain('1-week low$90.0 USD')
  expect(read()).toContain('1-week average daily volume4.0K USD (')
})

it('says that the week could not be loaded, and asks for it again', () => {
  const { store, dispatched } = show(Overview)
  act(() => void store.dispatch(markLoadingFailed(fetchChartSummary('').type)))
  dispatched.length = 0
  fireEvent.click(screen.getByText('Try again'))
  expect(dispatched).toEqual([fetchChartSummary('XBTUSD')])
})

it('waits no longer for the range of a day that could not be loaded', () => {
  const { store } = show(MarketStats, 'PF_XBTUSD')
  act(() => void store.dispatch(markLoadingFailed(fetchFuturesMarketOhlc('').type)))
  expect(read()).toMatch(/24h low-24h high-/)
})

const FUTURES_FLAGS = { futuresEnabled: true, futuresTradingCountryRestrictions: [] }

it.each([
  ['range', MarketStats, setFeatureFlags(FUTURES_FLAGS), fetchFuturesMarketOhlc('PF_XBTUSD')],
  ['fees', Overview, setAuthenticated(true), fetchFuturesFeeSchedules()],
])('loads the %s of a future once the user may have them', (_figures, tested, permission, request) => {
  const params = { ...PAIR, instrument: 'PF_XBTUSD' }
  const { store, dispatched } = renderScreen(
    { screen: tested, params },
    ...MARKETS,
    FUTURES,
    setCsrfAuth('token'),
  )
  dispatched.length = 0
  act(() => void store.dispatch(permission))
  expect(dispatched).toContainEqual(request)
})

it('unfolds the description of an asset', () => {
  show(Overview)
  fireEvent.click(screen.getByText('Read more'))
  expect(screen.getByText('Read less')).toBeTruthy()
})
