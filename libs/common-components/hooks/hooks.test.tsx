import { NavigationContext } from '@react-navigation/native'
import { act, renderHook } from '@testing-library/react'
import type { ReactNode } from 'react'
import { Provider } from 'react-redux'
import { legacy_createStore } from 'redux'
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import type { RootState } from '@veltra/framework/state'
import { useCopyToClipboard } from './useCopyToClipboard'
import { getAndroidStops, getIosStops } from './useOrderFormStops'
import { useParameterizedSelectorWhenFocused } from './useParameterizedSelectorWhenFocused'

const setClipboardText = vi.hoisted(() => vi.fn(async () => undefined))
vi.mock('@veltra/platform/clipboard', () => ({ setClipboardText }))

describe('the stops of the order form', () => {
  const screen = { isScreenShort: false, insets: { top: 47, bottom: 34 } }

  it('share what the bars leave on an iPhone', () => {
    const [first, second] = getIosStops({ ...screen, height: 896 })
    expect(first).toBeCloseTo(743 / 6.7)
    expect(second).toBeCloseTo(743 / 1.84)
  })

  it('leave an edge below the navigation bar on Android', () => {
    const [first, second] = getAndroidStops({ ...screen, insets: { top: 24, bottom: 0 }, height: 800 })
    expect(first).toBe(712)
    expect(second).toBeCloseTo(484.8, 1)
  })
})

describe('a value selected while the screen is focused', () => {
  it('waits for the focus, and follows its parameters', () => {
    const store = legacy_createStore((state: object = { BTC: 1, ETH: 1 }, { type }: { type: string }) =>
      type === 'tick' ? { BTC: 2, ETH: 3 } : state,
    )
    const select = vi.fn((state: RootState, { asset }: { asset: string }) => Reflect.get(state, asset))

    const listeners = new Map<string, () => void>()
    let isFocused = true
    const navigation = {
      isFocused: () => isFocused,
      addListener: (name: string, listener: () => void) => (listeners.set(name, listener), () => undefined),
    }
    const focus = (next: boolean) =>
      act(() => {
        isFocused = next
        listeners.get(next ? 'focus' : 'blur')?.()
      })
    const wrapper = ({ children }: { children: ReactNode }) => (
      <Provider store={store}>
        <NavigationContext value={navigation as never}>{children}</NavigationContext>
      </Provider>
    )
    const { result, rerender } = renderHook(
      ({ asset }) => useParameterizedSelectorWhenFocused(select, { asset }),
      { wrapper, initialProps: { asset: 'BTC' } },
    )

    focus(false)
    select.mockClear()
    act(() => void store.dispatch({ type: 'tick' }))
    expect(result.current).toBe(1)
    expect(select).not.toHaveBeenCalled()

    focus(true)
    expect(result.current).toBe(2)
    rerender({ asset: 'ETH' })
    expect(result.current).toBe(3)
  })
})

describe('copying', () => {
  beforeEach(() => void vi.useFakeTimers())
  afterEach(() => void vi.useRealTimers())

  it('confirms each copy for the whole time', async () => {
    const { result } = renderHook(() => useCopyToClipboard({ value: 42 }))
    const press = () => act(() => result.current.onPress())
    const wait = (time: number) => act(() => void vi.advanceTimersByTime(time))

    await press()
    expect(setClipboardText).toHaveBeenCalledWith('42')
    wait(1000)
    await press()
    wait(1999)
    expect(result.current.isCopied).toBe(true)
    wait(1)
    expect(result.current.isCopied).toBe(false)
  })

  it('confirms nothing when there was nothing to copy or the copy failed', async () => {
    const empty = renderHook(() => useCopyToClipboard({ value: '' }))
    await act(() => empty.result.current.onPress())
    setClipboardText.mockRejectedValueOnce(new Error('refused'))
    const refused = renderHook(() => useCopyToClipboard({ value: 'x' }))
    await act(() => refused.result.current.onPress())
    expect([empty.result.current.isCopied, refused.result.current.isCopied]).toEqual([false, false])
  })
})
