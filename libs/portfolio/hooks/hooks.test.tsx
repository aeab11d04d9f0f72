import { act, renderHook, waitFor } from '@testing-library/react'
import { BehaviorSubject, Subject } from 'rxjs'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { BalancesActions, PortfolioActions } from '@veltra/api/apiSlice'
import { setFeatureFlags } from '@veltra/app-shared/appShared'
import { earnSetAllocations } from '@veltra/earn/actions'
import { setFuturesSignedIn, setHasFuturesAccount } from '@veltra/futures/slice/actions'
import { setUpApp } from '@veltra/testing/renderScreen'
import { setAccountSettings } from '@veltra/user-account/actions'
import { setUserNftWallet } from '../balances/actions'
import type { ConversionFunctions } from '../balances/conversion'
import { portfolioService } from '../summary/service'
import type { PortfolioValues } from '../summary/summary'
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
  },
}))

const READ = { portfolioValue: 500, spotCashValue: 400, parachainValue: 30 } as PortfolioValues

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
const READY = [
  BalancesActions.store({}, { ...entry('XBT', '0.2'), ...entry('DOT.P', '0') }),
  setUserNftWallet({ userNftBalances: 120, nftTotalAmount: 3 }),
  setFuturesSignedIn(true),
  earnSetAllocations({ converted_asset: 'USD', items: [] }),
]

it('adds up balances, collectibles and the futures wallet on the device', () => {
  const { wrapper, store } = setUpApp(...READY)
  const { result } = renderHook(() => useTotalPortfolioBalance({ conversionFunctions, isLoading: false }), {
    wrapper,
  })
  expect(result.current).toMatchObject({
    totalBalance: 200 + 60 + 45,
    totalSpotStakeBalance: 200,
    futuresBalance: 50,
    futuresPnl: -5,
    isTotalBalanceLoading: false,
  })
  act(() => void store.dispatch(setFuturesSignedIn(false)))
  expect(result.current).toMatchObject({ totalBalance: 260, futuresBalance: undefined })
})

it('waits for the futures wallet until it is known that there is none', () => {
  const { wrapper, store } = setUpApp(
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
  const { wrapper, store } = setUpApp(...READY, setFeatureFlags({ portfolioOnWebSocketEnabled: true }))
  const { result } = renderHook(() => useTotalPortfolioBalance({ conversionFunctions, isLoading: false }), {
    wrapper,
  })
  expect(result.current).toMatchObject({ totalBalance: 45, isTotalBalanceLoading: true })
  act(() => void store.dispatch(PortfolioActions.signalPortfolioSummaryInitialized()))
  expect(result.current.isTotalBalanceLoading).toBe(true)
  await waitFor(() => expect(result.current.isTotalBalanceLoading).toBe(false))
  expect(result.current).toMatchObject({ totalBalance: 545, totalSpotStakeBalance: 400, totalPnlValue: 0 })
  act(() => summary$.next({ ...READ, portfolioValue: 600 }))
  expect(result.current.totalBalance).toBe(645)
})

it('moves the last point of a chart once a minute', () => {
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
  pass(0)
  expect(result.current).toBe(7)
  rerender(8)
  pass(59_999)
  expect(result.current).toBe(7)
  pass(1)
  expect(result.current).toBe(8)
})
