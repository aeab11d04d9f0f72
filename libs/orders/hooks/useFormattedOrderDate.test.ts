import { act, renderHook } from '@testing-library/react'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { setUpApp } from '@veltra/testing/renderScreen'
import { useRowDate } from './useFormattedOrderDate'

beforeEach(() => void vi.useFakeTimers({ now: new Date(2026, 11, 25, 23, 59) }))
afterEach(() => void vi.useRealTimers())

it('gives a row of today its date once the day is over', () => {
  const noon = new Date(2026, 11, 25, 12, 2).getTime() / 1000
  const { result } = renderHook(() => useRowDate(noon), { wrapper: setUpApp().wrapper })
  expect(result.current).toContain('12:02')
  act(() => void vi.advanceTimersByTime(120_000))
  expect(result.current).toBe('Dec 25, 2026')
})
