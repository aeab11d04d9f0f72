/*
 * Checks how a scrollable screen tells its containers what the header and the footer cover, how it
 * follows their scrolling, and when a pull refreshes. Some tests render a whole screen and read
 * its context through a small child; others put a fixed context around a single hook or control.
 * The platform's refresh control is replaced by one that draws nothing and keeps its props, so
 * that a test can play the pull itself.
 */
import { act, fireEvent, render, renderHook, screen } from '@testing-library/react'
import { use, type ReactNode } from 'react'
import { Text, type LayoutChangeEvent } from 'react-native'
import { SafeAreaInsetsContext } from 'react-native-safe-area-context'
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { createLiveNumber } from '@veltra/platform/liveNumber.web'
import type { RefreshControlProps } from '@veltra/platform/refreshControl'
import { NAV_BAR_MIN_HEIGHT } from '../nav-bar'
import { Screen } from '.'
import { ScreenScrollableContext, type ScreenScrollable } from './ScreenContext'
import { useScreenListProps } from './useScreenListProps'

/**
 * Vitest moves the mock above the imports, so the record that its factory uses has to be hoisted
 * with it. It holds the props of the latest render.
 */
const refreshControl = vi.hoisted(() => ({ props: {} as RefreshControlProps }))
vi.mock('@veltra/platform/refreshControl', () => ({
  RefreshControl: (props: RefreshControlProps) => {
    refreshControl.props = props
    return null
  },
}))

/**
 * The expected indicator insets below depend on these: 100 - 47 = 53 above and 80 - 34 = 46 below.
 */
const insets = { top: 47, bottom: 34, left: 0, right: 0 }
const Phone = ({ children }: { children: ReactNode }) => (
  <SafeAreaInsetsContext value={insets}>{children}</SafeAreaInsetsContext>
)

const renderOnPhone = (element: ReactNode) => render(element, { wrapper: Phone })

const scrollable: ScreenScrollable = {
  scrollPosition: createLiveNumber(),
  topInset: 100,
  bottomInset: 80,
  onFooterLayout: () => undefined,
  onLayout: () => undefined,
  onContentSizeChange: () => undefined,
}

describe('the rows of a list', () => {
  const propsWith = (context: Partial<ScreenScrollable>, style?: object) =>
    renderHook(() => useScreenListProps(style), {
      wrapper: ({ children }) => (
        <Phone>
          <ScreenScrollableContext value={{ ...scrollable, ...context }}>{children}</ScreenScrollableContext>
        </Phone>
      ),
    }).result.current

  // The more specific padding wins and is added to the inset. With 8 for both ends and 4 for the
  // bottom, the top gets 100 + 8 = 108 and the bottom 80 + 4 = 84. An open keyboard adds its
  // height below: 80 + 300 = 380.
  it.each([
    ['no style', {}, undefined, [100, 80]],
    ['a padding', {}, { padding: 8 }, [108, 88]],
    ['paddings of different reach', {}, { paddingVertical: 8, paddingBottom: 4 }, [108, 84]],
    ['the keyboard', { keyboardHeight: 300 }, undefined, [100, 380]],
  ])('keep clear of what lies over them: %s', (_name, context, style, [paddingTop, paddingBottom]) => {
    const props = propsWith(context, style)
    expect(props.contentContainerStyle).toMatchObject({ paddingTop, paddingBottom })
  })

  it('have an indicator that phones keep clear of the safe areas by themselves', () => {
    expect(propsWith({}).scrollIndicatorInsets).toEqual({ top: 53, bottom: 46 })
    expect(propsWith({ keyboardHeight: 300 }).scrollIndicatorInsets).toEqual({ top: 53, bottom: 346 })
  })
})

describe('a scrollable screen', () => {
  // Written anew whenever the child renders, so a test has to read it after the step that it
  // checks.
  let context: ScreenScrollable | undefined
  const Content = () => {
    context = use(Screen.ScreenContext)
    return null
  }

  // No layout is reported here, so the estimate stands: the bar's least height, 47 for the status
  // bar and 20 for the bar's children.
  it('starts its content below the bar that it expects', () => {
    renderOnPhone(
      <Screen scrollable estimatedNavBarChildrenSize={20} header={<Screen.NavBar title="History" />}>
        <Content />
      </Screen>,
    )
    expect(context?.topInset).toBe(NAV_BAR_MIN_HEIGHT + insets.top + 20)
  })

  it('forgets the height of a footer that has gone', () => {
    const draw = (footer?: ReactNode) => (
      <Screen scrollable footer={footer}>
        <Content />
      </Screen>
    )
    const { rerender } = renderOnPhone(draw(<Text>Continue</Text>))
    // The handler reads nothing but the height, so the event carries no more than that.
    act(() =>
      context?.onFooterLayout({ nativeEvent: { layout: { height: 90 } } } as unknown as LayoutChangeEvent),
    )
    expect(context?.bottomInset).toBe(90)
    // A footer that is gone reports no layout, so the screen itself has to drop the 90.
    rerender(draw(false))
    expect(context?.bottomInset).toBe(0)
  })

  it('follows the scrolling without a render', () => {
    const onRender = vi.fn()
    const Row = () => {
      onRender()
      return <Text>Deposit</Text>
    }
    const onScroll = vi.fn()
    renderOnPhone(
      <Screen scrollable header={<Screen.NavBar title="History" />}>
        <Content />
        <Screen.ScrollView testID="content" onScroll={onScroll}>
          <Row />
        </Screen.ScrollView>
      </Screen>,
    )
    // Counted after mounting, so that only renders caused by the scrolling would raise it.
    const renders = onRender.mock.calls.length
    const scroller = screen.getByTestId('content')
    // The event moves nothing by itself; the handler finds the offset that is set here.
    scroller.scrollTop = 70
    fireEvent.scroll(scroller)
    expect(context?.scrollPosition.get()).toBe(70)
    expect(onRender).toHaveBeenCalledTimes(renders)
    // The screen's own scroll props are spread after those of the caller and win.
    expect(onScroll).not.toHaveBeenCalled()
  })

  it('is at its top again when another content takes the place of one that was scrolled', () => {
    const draw = (tab: string) => (
      <Screen scrollable header={<Screen.NavBar title="History" />}>
        <Content />
        <Screen.ScrollView key={tab} testID={tab} />
      </Screen>
    )
    const { rerender } = renderOnPhone(draw('spot'))
    const scroller = screen.getByTestId('spot')
    scroller.scrollTop = 70
    fireEvent.scroll(scroller)
    expect(context?.scrollPosition.get()).toBe(70)
    // Another key makes React mount a new container, while the live number belongs to the screen,
    // which stays. Without a reset the new content would start with the 70 of the old one.
    rerender(draw('futures'))
    expect(context?.scrollPosition.get()).toBe(0)
  })

  it('is what its containers ask for', () => {
    // React logs errors thrown while rendering, which would clutter the output of a test that
    // expects one.
    vi.spyOn(console, 'error').mockImplementation(() => undefined)
    const draw = () =>
      renderOnPhone(
        <Screen>
          <Screen.ScrollView />
        </Screen>,
      )
    expect(draw).toThrow('Must be used inside <Screen scrollable>')
  })
})

describe('a pull', () => {
  // The fake clock moves `Date.now` as well as the timers; the control uses the first for its
  // debounce and the second for its spinner.
  beforeEach(() => void vi.useFakeTimers())
  afterEach(() => void vi.useRealTimers())

  const renderControl = (props: object) =>
    render(
      <ScreenScrollableContext value={scrollable}>
        <Screen.RefreshControl {...props} />
      </ScreenScrollableContext>,
    )
  const pullAfter = (milliseconds: number) =>
    act(() => {
      vi.advanceTimersByTime(milliseconds)
      refreshControl.props.onRefresh?.()
    })

  it('refreshes only so many minutes after the last refresh', () => {
    const onRefresh = vi.fn()
    renderControl({ onRefresh, debounceTime: 5 })
    // The time counts from mounting. The pulls come at minutes 3, 6, 10 and 11: 3 is too soon, 6
    // refreshes, 10 is only 4 after that, and 11 is exactly 5 after it, which is enough.
    const calls = [3, 3, 4, 1].map(minutes => {
      pullAfter(minutes * 60_000)
      return onRefresh.mock.calls.length
    })
    expect(calls).toEqual([0, 1, 1, 2])
  })

  it('shows the spinner for its time, counted from the last pull', () => {
    renderControl({ autoResolveTime: 1000, refreshing: true })
    expect(refreshControl.props.refreshing).toBe(false)
    pullAfter(0)
    // This pull starts the 1000 milliseconds again, so the spinner ends at 1600 instead of 1000:
    // it still shows at 1599.
    pullAfter(600)
    act(() => void vi.advanceTimersByTime(999))
    expect(refreshControl.props.refreshing).toBe(true)
    act(() => void vi.advanceTimersByTime(1))
    expect(refreshControl.props.refreshing).toBe(false)
  })
})
