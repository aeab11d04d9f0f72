import { act, renderHook, waitFor } from '@testing-library/react'
import { BehaviorSubject, Subject } from 'rxjs'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { BalancesActions, PortfolioActions, signalTickersInitialized } from '@veltra/api/apiSlice'
import { setFeatureFlags, setQuote } from '@veltra/app-shared/appShared'
import { setAuthenticated, setCsrfAuth } from '@veltra/authentication/auth'
import { earnSetAllocations } from '@veltra/earn/actions'
import type { Action } from '@veltra/framework/createAction'
import { markLoadingFailed } from '@veltra/framework/loading'
import { setFuturesError, setFuturesSignedIn, setHasFuturesAccount } from '@veltra/futures/slice/actions'
import {
  fetchBundledPositions,
  positionsSetError,
  storeBundledPositions,
} from '@veltra/margin/positions/actions'
import { loadTickers } from '@veltra/market-data/tickers/actions'
import { setUpApp } from '@veltra/testing/renderScreen'
import { setAccountSettings } from '@veltra/user-account/actions'
import { setTransferStatuses, setUserNftWallet, transferSent } from '../balances/actions'
import type { ConversionFunctions } from '../balances/conversion'
import { toLedgerRecord } from '../balances/sentTransfers'
import { portfolioService } from '../summary/service'
import { transformPortfolioSummary, type PortfolioValues } from '../summary/summary'
import { getChartedBalance } from './totalPortfolioBalance'
import { useCurrentBalanceForChart } from './useCurrentBalanceForChart'
import { useIsFuturesBalancesLoading } from './useIsFuturesBalancesLoading'
import { useTotalPortfolioBalance } from './useTotalPortfolioBalance'

vi.mock('@react-navigation/native', async importOriginal => ({
  ...(await importOriginal<object>()),
  useIsFocused: () => true,
}))

const feeds = vi.hoisted(() => ({}) as { futures: Subject<object> })
vi.mock('@veltra/futures/balances/service', () => ({
  futuresBalancesService: {
    get balancesSocket() {
      return feeds.futures
    },
    subscribeAssetsBalances: () => () => undefined,
  },
}))

const READ = transformPortfolioSummary({ portfolio_value: '500', spot_cash_value: '400' }, 'USD')

beforeEach(() => {
  feeds.futures = new BehaviorSubject<object>({ flex_futures: { balance_value: 100, pnl: -10 } })
})
afterEach(() => void vi.useRealTimers())

const getPrice = (asset: string) => ({ USD: 0.5, XBT: 1000 })[asset] ?? null
const conversionFunctions: ConversionFunctions = {
  loaded: true,
  getConvertedPriceToAppCurrency: getPrice,
  getConvertedPriceToUsd: getPrice,
}

const entry = (asset: string, balance: string) => ({ [asset]: { asset, balance, has_history: true } })
const FLAGS = { futuresEnabled: true, MARGIN_BLOCKLIST: [] }
const READY = [
  signalTickersInitialized(),
  setCsrfAuth('held'),
  setAuthenticated(true),
  setFeatureFlags(FLAGS),
  BalancesActions.store({}, { ...entry('XBT', '0.2'), ...entry('DOT.P', '0') }),
  setUserNftWallet({ userNftBalances: 120, nftTotalAmount: 3 }),
  setFuturesSignedIn(true),
  earnSetAllocations({ converted_asset: 'USD', items: [] }),
]

const follow = (...actions: readonly Action[]) => {
  const { wrapper, store } = setUpApp(...actions)
  const { result } = renderHook(() => useTotalPortfolioBalance({ conversionFunctions }), { wrapper })
  return {
    getTotals: () => result.current,
    tell: (action: Action) => act(() => void store.dispatch(action)),
  }
}

it('adds up what is known on the device, and tells what the sum lacks', () => {
  const { getTotals, tell } = follow(...READY)
  expect(getTotals()).toMatchObject({
    futuresBalance: 50,
    futuresPnl: -5,
    totalBalance: { value: 260 + 45, isLoading: true },
    totalSpotStakeBalance: 200,
    isTotalBalanceLoading: false,
  })
  tell(positionsSetError(fetchBundledPositions.type, { status: 503 } as never))
  expect(getTotals().totalBalance).toEqual({ value: 305, lacks: ['margin'], outdated: [], isLoading: false })
  tell(storeBundledPositions({}))
  tell(setFuturesError('futuresSignIn', 'Refused'))
  expect(getTotals().totalBalance).toEqual({ value: 305, lacks: [], outdated: ['futures'], isLoading: false })
  tell(setHasFuturesAccount(false))
  expect(getTotals().totalBalance).toEqual({ value: 260, lacks: [], outdated: [], isLoading: false })
})

it('waits for no part of the portfolio once the prices can’t be had', () => {
  const unpriced = {
    loaded: false,
    getConvertedPriceToAppCurrency: () => null,
    getConvertedPriceToUsd: () => null,
  }
  const { wrapper } = setUpApp(
    ...READY.filter(({ type }) => type !== signalTickersInitialized().type),
    markLoadingFailed(loadTickers.type),
  )
  const { result } = renderHook(() => useTotalPortfolioBalance({ conversionFunctions: unpriced }), {
    wrapper,
  })
  expect(result.current.totalBalance).toMatchObject({
    lacks: ['spot', 'margin', 'futures', 'earn', 'nft'],
    isLoading: false,
  })
})

it('values what is staked at the prices of now, not at those of its load', () => {
  const total = { native: '0.1', converted: '7' }
  const item = { strategy_id: 'S', native_asset: 'XBT', amount_allocated: { total } }
  const { getTotals } = follow(
    ...READY,
    earnSetAllocations({ converted_asset: 'USD', items: [item as never] }),
  )
  expect(getTotals().parts.earn.value).toBe(100)
})

const sendToFutures = () =>
  transferSent({ record: toLedgerRecord({ asset: 'XBT', amount: 0.1, id: 'T' }), balanceBefore: 0.3 })

it('counts money on its way to futures, which no wallet holds', () => {
  const { getTotals, tell } = follow(...READY)
  tell(sendToFutures())
  expect(getTotals().parts.spot.value).toBe(300)
  tell(setTransferStatuses('futures', [{ reference_id: 'T', status: 'Success' }]))
  expect(getTotals().parts.spot.value).toBe(200)
})

it('compares with the history only what that covers too, and nothing while a part of it is missing', () => {
  const { getTotals, tell } = follow(...READY)
  expect(getChartedBalance(getTotals(), ['spot', 'staking'])).toBe(200)
  expect(getChartedBalance(getTotals(), ['spot', 'multi-futures-cash'])).toBe(250)
  expect(getChartedBalance(getTotals(), ['spot', 'sm-unrealized-pnl'])).toBeUndefined()
  tell(storeBundledPositions({}))
  expect(getChartedBalance(getTotals(), ['spot', 'sm-unrealized-pnl'])).toBe(200)
})

it('waits for the futures wallet until it is known that there is none', () => {
  const { wrapper, store } = setUpApp(
    setCsrfAuth('held'),
    setAuthenticated(true),
    setFeatureFlags({ futuresEnabled: true }),
    setAccountSettings({ trade_futures: true } as never),
  )
  const { result } = renderHook(() => useIsFuturesBalancesLoading(null), { wrapper })
  expect(result.current).toBe(true)
  act(() => void store.dispatch(setHasFuturesAccount(false)))
  expect(result.current).toBe(false)
})

it("takes the exchange's figures when it reckons: the first read, then the feed", async () => {
  const summary$ = new Subject<PortfolioValues>()
  Object.assign(portfolioService, { getPortfolioSummaryCache: () => READ, portfolioSummarySocket: summary$ })
  const { getTotals, tell } = follow(
    ...READY,
    setFeatureFlags({ ...FLAGS, portfolioOnWebSocketEnabled: true }),
  )
  expect(getTotals().totalBalance).toMatchObject({ value: 45, isLoading: true })
  tell(PortfolioActions.signalPortfolioSummaryInitialized())
  expect(getTotals().totalBalance.isLoading).toBe(true)
  await waitFor(() => expect(getTotals().totalBalance).toMatchObject({ value: 545, isLoading: false }))
  act(() => summary$.next({ ...READ, portfolioValue: 600 }))
  expect(getTotals().totalBalance.value).toBe(645)
  expect(getTotals().totalSpotStakeBalance).toBe(400)

  // The last summary still holds what has left, also when that has arrived.
  tell(sendToFutures())
  expect(getTotals().totalBalance.value).toBe(645)
  act(() => summary$.next(transformPortfolioSummary({ portfolio_value: '500' }, 'USD')))
  await waitFor(() => expect(getTotals().totalBalance.value).toBe(645))
  act(() => summary$.next({ ...READ, portfolioValue: 600 }))
  tell(setTransferStatuses('futures', [{ reference_id: 'T', status: 'Success' }]))
  await waitFor(() => expect(getTotals().totalBalance.value).toBe(545))

  // The exchange goes on in the old currency until it knows the new one.
  tell(setQuote('EUR'))
  act(() => summary$.next({ ...READ, portfolioValue: 601 }))
  expect(getTotals().totalBalance.isLoading).toBe(true)
  expect(getTotals().parts.spot.value).toBeUndefined()
  act(() => summary$.next({ ...READ, portfolioValue: 540, currency: 'EUR' }))
  await waitFor(() => expect(getTotals().totalBalance.isLoading).toBe(false))

  // In a currency that the app doesn't offer, its figures would never come.
  tell(setQuote('SEK'))
  expect(getTotals().parts.spot.value).toBe(200)
})

it('moves the last point of a chart once a minute, and at once when the app or the page was away', () => {
  const { wrapper } = setUpApp()
  vi.useFakeTimers()
  const { result, rerender } = renderHook(
    (currentBalance: number | null) =>
      useCurrentBalanceForChart({ currentBalance, appQuote: 'EUR', isLoading: false }),
    { wrapper, initialProps: null as number | null },
  )
  const pass = (milliseconds: number) => act(() => vi.advanceTimersByTime(milliseconds))
  pass(60_000)
  expect(result.current).toBeNull()
  rerender(7)
  expect(result.current).toBe(7)
  pass(0)
  expect(result.current).toBe(7)
  rerender(6)
  pass(1000)
  expect(result.current).toBe(6)
  pass(14_000)
  rerender(8)
  pass(44_999)
  expect(result.current).toBe(6)
  pass(1)
  expect(result.current).toBe(8)

  for (const state of ['hidden', 'visible'] as const) {
    vi.spyOn(document, 'visibilityState', 'get').mockReturnValue(state)
    act(() => void document.dispatchEvent(new Event('visibilitychange')))
  }
  for (const balance of [9, 10]) {
    pass(4000)
    rerender(balance)
    pass(1000)
    expect(result.current).toBe(balance)
  }
})
