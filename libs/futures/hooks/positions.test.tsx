import { act, renderHook } from '@testing-library/react'
import { Subject } from 'rxjs'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { setUpApp } from '@veltra/testing/renderScreen'
import type { FeedMessage } from '@veltra/web-socket/openConnection'
import { setFuturesLeveragePreferences } from '../orderForm/actions'
import { futuresPositionService } from '../positions/service'
import {
  useFuturesIsolatedCrossMarginPositionsCount,
  useFuturesPosition,
  useFuturesPositionSubset,
  useHasFuturesPosition,
  useIsFuturesPositionClosed,
} from './positions'

const feed = vi.hoisted(() => ({ socket: undefined as unknown }))
const screen = vi.hoisted(() => ({ isFocused: true }))
vi.mock('@veltra/web-socket/services', async importOriginal => {
  const { Subject: Source } = await import('rxjs')
  feed.socket = new Source()
  return { ...(await importOriginal<object>()), futuresWebSocketService: feed }
})
vi.mock('@react-navigation/native', async importOriginal => ({
  ...(await importOriginal<object>()),
  useIsFocused: () => screen.isFocused,
}))

const PRICES = {
  entry_price: 1,
  mark_price: 2,
  index_price: 2,
  initial_margin: 1,
  maintenance_margin: 1,
  effective_leverage: 1,
  return_on_equity: 0.0421,
  liquidation_threshold: 0,
  unrealized_funding: 0,
}

/** Positions in these markets, by their size, with this profit. */
const say = (sizes: Record<string, number>, pnl = 0) =>
  act(() => {
    const positions = Object.entries(sizes).map(([instrument, balance]) => ({
      ...PRICES,
      instrument,
      balance,
      pnl,
    }))
    const message: FeedMessage = { feed: 'open_positions', positions }
    ;(feed.socket as Subject<FeedMessage>).next(message)
  })
const pass = (milliseconds: number) => act(() => void vi.advanceTimersByTime(milliseconds))

beforeEach(() => {
  vi.useFakeTimers()
  futuresPositionService.setWhitelistedSymbols(['PF_XBTUSD', 'PF_ETHUSD'])
})
afterEach(() => {
  futuresPositionService.clear()
  vi.useRealTimers()
})

it('shows the position of the market that is asked for, from the first moment on', () => {
  say({ PF_XBTUSD: -2, PF_ETHUSD: 3, PI_XBTUSD: 4 })
  const { wrapper } = setUpApp()
  const { result, rerender } = renderHook(({ symbol }) => useFuturesPosition(symbol), {
    wrapper,
    initialProps: { symbol: 'PF_XBTUSD' as string | undefined },
  })
  expect(result.current).toMatchObject({ type: 'sell', volume_open: '2', profitAndLoss: '4.21%' })
  rerender({ symbol: 'PF_ETHUSD' })
  expect(result.current).toMatchObject({ type: 'buy', volume_open: '3' })
  rerender({ symbol: 'PI_XBTUSD' })
  expect(result.current).toBeUndefined()
})

it('renders again for the fields that are read, not for each move of the price', () => {
  say({ PF_XBTUSD: 1 })
  let renders = 0
  const { result, rerender } = renderHook(
    () => (renders++, useFuturesPositionSubset('PF_XBTUSD', ['type', 'volume_open'])),
    setUpApp(),
  )
  pass(1000)
  const before = renders
  say({ PF_XBTUSD: 1 }, 5)
  pass(1000)
  expect(renders).toBe(before)
  say({ PF_XBTUSD: 2 }, 6)
  pass(1000)
  expect(result.current).toEqual({ type: 'buy', volume_open: '2' })

  // Behind another screen the position becomes again what it was at first.
  screen.isFocused = false
  rerender()
  say({ PF_XBTUSD: 1 })
  screen.isFocused = true
  rerender()
  pass(1000)
  expect(result.current).toEqual({ type: 'buy', volume_open: '1' })
})

it('tells whether there is a position, here or anywhere', () => {
  const { wrapper } = setUpApp()
  const { result } = renderHook(
    () => [useHasFuturesPosition(), useHasFuturesPosition('PF_ETHUSD'), useHasFuturesPosition('')],
    { wrapper },
  )
  say({ PF_XBTUSD: 1 })
  expect(result.current).toEqual([true, false, false])
  say({})
  expect(result.current).toEqual([false, false, false])
})

it('takes no position for closed before the venue has told them', () => {
  say({ PF_XBTUSD: 1 })
  const { result } = renderHook(() => useIsFuturesPositionClosed('PF_XBTUSD'), setUpApp())
  act(() => futuresPositionService.clear())
  expect(result.current).toBe(false)
  // Which markets there are may be told after the positions.
  futuresPositionService.setWhitelistedSymbols([])
  say({ PF_XBTUSD: 1 })
  expect(result.current).toBe(false)
  futuresPositionService.setWhitelistedSymbols(['PF_XBTUSD', 'PF_ETHUSD'])
  say({ PF_ETHUSD: 1 })
  expect(result.current).toBe(true)
})

it('counts the positions that have a margin of their own apart from the others', () => {
  say({ PF_XBTUSD: 1, PF_ETHUSD: 1 })
  const { wrapper, store } = setUpApp(
    setFuturesLeveragePreferences([{ symbol: 'PF_XBTUSD', maxLeverage: 5 }]),
  )
  const { result } = renderHook(useFuturesIsolatedCrossMarginPositionsCount, { wrapper })
  expect(result.current).toEqual({ isolated: 1, crossMargin: 1 })
  act(() => void store.dispatch(setFuturesLeveragePreferences([])))
  pass(500)
  expect(result.current).toEqual({ isolated: 0, crossMargin: 2 })
})
