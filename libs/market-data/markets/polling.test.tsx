import { act, renderHook } from '@testing-library/react'
import type { PropsWithChildren } from 'react'
import { Provider } from 'react-redux'
import { afterEach, expect, it, vi } from 'vitest'
import { startStore } from '@veltra/testing/startStore'
import { fetchVolume, storeVolumeData } from './actions'
import { usePollVolumeData } from './polling'
import type { TimePeriod } from './timePeriods'

const screen = vi.hoisted(() => ({ isFocused: true }))
vi.mock('@react-navigation/native', () => ({ useIsFocused: () => screen.isFocused }))

afterEach(() => void vi.useRealTimers())

it('loads the volumes of a period, and again whenever they have gone stale', () => {
  const { store, dispatched } = startStore()
  vi.useFakeTimers()
  const wrapper = ({ children }: PropsWithChildren) => <Provider store={store}>{children}</Provider>
  const storeNow = (period: TimePeriod) =>
    act(() => void store.dispatch(storeVolumeData({ period, assetPairs: {}, updated: Date.now() })))
  const pass = (minutes: number) => act(() => vi.advanceTimersByTime(minutes * 60_000 + 1))
  const takeFetched = () =>
    dispatched.splice(0).flatMap(action => (action.type === fetchVolume.type ? [action.payload] : []))

  const { rerender } = renderHook(usePollVolumeData, {
    wrapper,
    initialProps: { period: '1w', isActive: false } as { period: TimePeriod; isActive: boolean },
  })
  expect(takeFetched()).toEqual([])
  rerender({ period: '1w', isActive: true })
  expect(takeFetched()).toEqual([{ period: '1w' }])
  // They may not have come.
  act(() => void document.dispatchEvent(new Event('visibilitychange')))
  expect(takeFetched()).toEqual([{ period: '1w' }])
  storeNow('1w')
  pass(14)
  expect(takeFetched()).toEqual([])
  pass(1)
  expect(takeFetched()).toEqual([{ period: '1w' }])
  storeNow('1w')
  pass(15)
  expect(takeFetched()).toEqual([{ period: '1w' }])

  storeNow('1w')
  storeNow('1m')
  screen.isFocused = false
  rerender({ period: '1w', isActive: true })
  pass(60)
  expect(takeFetched()).toEqual([])
  // A panel above the list chooses another period, of which only old volumes are there.
  rerender({ period: '1m', isActive: true })
  expect(takeFetched()).toEqual([{ period: '1m' }])
  screen.isFocused = true
  rerender({ period: '1w', isActive: true })
  expect(takeFetched()).toEqual([{ period: '1w' }])
})
