import { act, renderHook } from '@testing-library/react'
import { beforeEach, expect, it, vi } from 'vitest'
import type { TimePeriod } from '../markets/timePeriods'
import type { MarketPeriod } from './market'
import { usePerformance } from './usePerformance'
import { useViewableItemsChanged } from './useViewableItemsChanged'

const screen = vi.hoisted(() => ({ isFocused: true }))
vi.mock('@react-navigation/native', () => ({ useIsFocused: () => screen.isFocused }))

const polled = vi.hoisted(() => new Set<string>())
vi.mock('./service', () => ({
  performanceService: {
    getSubscriptionData: () => undefined,
    forceFetchPair: async ({ period }: MarketPeriod, tell: (record: object) => void) =>
      tell({ once: period }),
    subscribe: ({ base, futuresSymbol, period }: MarketPeriod, tell: (record: object) => void) => {
      const name = `${base ?? futuresSymbol} ${period}`
      polled.add(name)
      tell({ data: name })
      return () => polled.delete(name)
    },
  },
}))

const ROWS = {
  XBTUSD: { assetPairId: 'XBTUSD', base: 'XBT', quote: 'USD', tradeType: 'spot' },
  ETHUSD: { assetPairId: 'ETHUSD', base: 'ETH', quote: 'USD', tradeType: 'spot' },
  PF_XBTUSD: { assetPairId: 'PF_XBTUSD', base: 'BTC', quote: 'USD', tradeType: 'futures' },
} as const

beforeEach(() => {
  screen.isFocused = true
})

it('polls the rows that are seen, in the period of the list', () => {
  const useList = ({ period }: { period: TimePeriod }) => {
    const row = { period, handlePolling: false }
    const shown = [
      usePerformance({ ...row, base: 'XBT', quote: 'USD' }),
      usePerformance({ ...row, base: 'ETH', quote: 'USD' }),
      usePerformance({ ...row, futuresSymbol: 'PF_XBTUSD' }),
    ]
    return { shown, ...useViewableItemsChanged(ROWS, period, false) }
  }
  const { result, rerender, unmount } = renderHook(useList, { initialProps: { period: '24h' } })
  const { handleViewableItemsChanged } = result.current
  const see = (...items: unknown[]) =>
    act(() => handleViewableItemsChanged({ viewableItems: items.map(item => ({ item })) }))

  see('A title', ROWS.XBTUSD, 'PF_XBTUSD')
  expect([...polled]).toEqual(['XBT 24h', 'PF_XBTUSD 24h'])
  see(ROWS.ETHUSD, 'PF_XBTUSD')
  expect([...polled]).toEqual(['PF_XBTUSD 24h', 'ETH 24h'])

  rerender({ period: '1w' })
  expect([...polled]).toEqual(['ETH 1w', 'PF_XBTUSD 1w'])
  expect(result.current.shown).toEqual([{}, { data: 'ETH 1w' }, { data: 'PF_XBTUSD 1w' }])
  expect(result.current.handleViewableItemsChanged).toBe(handleViewableItemsChanged)

  screen.isFocused = false
  rerender({ period: '1w' })
  see(ROWS.XBTUSD)
  expect([...polled]).toEqual([])
  screen.isFocused = true
  rerender({ period: '1w' })
  expect([...polled]).toEqual(['XBT 1w'])
  unmount()
  expect([...polled]).toEqual([])
})

it('polls a row of its own while its screen is focused, and fetches a new period once without focus', () => {
  const { result, rerender } = renderHook(
    ({ period }: { period: TimePeriod }) =>
      usePerformance({ base: 'XBT', quote: 'USD', period, handlePolling: true }),
    { initialProps: { period: '24h' } },
  )
  expect([...polled]).toEqual(['XBT 24h'])
  screen.isFocused = false
  rerender({ period: '24h' })
  expect([...polled]).toEqual([])
  expect(result.current).toEqual({ data: 'XBT 24h' })
  rerender({ period: '1w' })
  expect(result.current).toEqual({ once: '1w' })
})
