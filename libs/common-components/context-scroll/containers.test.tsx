/*
 * Checks that the scroll position reaches components inside a container without drawing them
 * again, and that listeners for a new content size are told until they stop. The first test
 * renders a whole container and scrolls its DOM element; the second runs the hook by itself and
 * calls its size handler directly.
 */
import { act, fireEvent, render, renderHook, screen } from '@testing-library/react'
import { createRef, use } from 'react'
import { Text, type ScrollView } from 'react-native'
import { expect, it, vi } from 'vitest'
import { createLiveNumber } from '@veltra/platform/liveNumber.web'
import { ContextScrollView, ScrollContext, useContextScrollHelpers, type ScrollContextValue } from '.'

/**
 * Hoisted because vitest moves `vi.mock` above the imports, and the mock below needs this function
 * by then.
 */
const useScrollToTop = vi.hoisted(() => vi.fn())
vi.mock('@react-navigation/native', () => ({ useScrollToTop }))

it('lets what it holds follow the scrolling without a render', () => {
  let context: ScrollContextValue | undefined
  let renders = 0
  const Reader = () => {
    renders++
    context = use(ScrollContext)
    return <Text>row</Text>
  }
  const onScroll = vi.fn()
  const scroller = createRef<ScrollView>()
  const shared = createLiveNumber()
  const { container } = render(
    <ContextScrollView ref={scroller} scrollPosition={shared} onScroll={onScroll}>
      <Reader />
    </ContextScrollView>,
  )
  expect(screen.getByText('row')).toBeTruthy()
  const element = container.firstElementChild as HTMLElement
  expect(context?.getNodeId()).toBe(element)
  expect(useScrollToTop).toHaveBeenLastCalledWith(scroller)

  element.scrollTop = 240
  fireEvent.scroll(element)
  expect([context?.scrollPosition.get(), shared.get()]).toEqual([240, 240])
  // The container spreads its own handler after the caller's props, so the one given here is
  // replaced.
  expect(onScroll).not.toHaveBeenCalled()
  expect(renders).toBe(1)
})

it('tells those who listen that the content has another size, until they stop', () => {
  const { result, rerender } = renderHook(() => useContextScrollHelpers(() => undefined))
  const { value } = result.current
  const heard: string[] = []
  const stop = value.onLayout(() => heard.push('first'))
  value.onLayout(() => heard.push('second'))
  act(() => result.current.onContentSizeChange())
  stop()
  // A new render must neither lose the remaining listener nor make another context value, which
  // the last two expectations check.
  rerender()
  act(() => result.current.onContentSizeChange())
  expect(heard).toEqual(['first', 'second', 'second'])
  expect(result.current.value).toBe(value)
})
