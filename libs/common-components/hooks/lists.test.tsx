import { act, render, renderHook, screen } from '@testing-library/react'
import { useState } from 'react'
import { ScrollView } from 'react-native'
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { RefreshControl } from '../RefreshControl'
import { useLocalPagination } from './useLocalPagination'

const trackEvent = vi.hoisted(() => vi.fn())
vi.mock('@veltra/app-shared/tracking', () => ({ trackEvent }))

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

describe('the pages of a list', () => {
  it('grow with each press and shrink once the list is back at its top', () => {
    const { result } = renderHook(() => useLocalPagination('Home'))
    act(() => result.current.resetPagination())
    expect(trackEvent).not.toHaveBeenCalled()
    act(() => {
      result.current.setPage()
      result.current.setPage()
    })
    expect(result.current.page).toBe(2)
    act(() => result.current.resetPagination())
    expect(result.current.page).toBe(2)
    act(() => void vi.advanceTimersByTime(500))
    expect(result.current.page).toBe(0)
    expect(trackEvent.mock.calls).toEqual([
      ['Home Load More Press', { page: 1 }],
      ['Home Load More Press', { page: 2 }],
      ['Home Scrolls To Top Using Bottom Tab'],
    ])
  })
})

describe('a pull', () => {
  const isSpinning = () => screen.getByRole('progressbar', { hidden: true }).closest('[aria-hidden]') === null
  const List = ({ loadsFor }: { loadsFor: number }) => {
    const [isLoading, setIsLoading] = useState(false)
    const load = () => {
      if (!loadsFor) return
      setIsLoading(true)
      setTimeout(() => setIsLoading(false), loadsFor)
    }
    return <ScrollView refreshControl={<RefreshControl isLoading={isLoading} onRefresh={load} />} />
  }

  const pull = () => {
    const scroller = screen.getByRole('progressbar', { hidden: true }).parentElement?.previousElementSibling
    act(() => {
      scroller?.dispatchEvent(new WheelEvent('wheel', { deltaY: -800 }))
      vi.advanceTimersByTime(150)
    })
  }

  it('shows until the loading that it started has ended', () => {
    render(<List loadsFor={1000} />)
    expect(isSpinning()).toBe(false)
    pull()
    expect(isSpinning()).toBe(true)
    act(() => void vi.advanceTimersByTime(1000))
    expect(isSpinning()).toBe(false)
  })

  it('ends at once when nothing loads', () => {
    render(<List loadsFor={0} />)
    pull()
    expect(isSpinning()).toBe(false)
  })
})
