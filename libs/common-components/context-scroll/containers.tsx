/*
 * Wraps scrolling components so that what they hold can follow their position and content size
 * through `ScrollContext`. Each container settles on one ref, gives it to `useContextScroller`
 * together with its props, and spreads the result over those props. That order matters: a caller's
 * `onScroll` or `scrollEventThrottle` is replaced, while its `onContentSizeChange` is still called
 * from within the container's own handler.
 */
import { useScrollToTop } from '@react-navigation/native'
import type { FlashListProps, FlashListRef } from '@shopify/flash-list'
import { useRef, type RefObject } from 'react'
import type {
  DefaultSectionT,
  FlatList,
  FlatListProps,
  ScrollView,
  ScrollViewProps,
  SectionList,
  SectionListProps,
} from 'react-native'
import { useConstCallback } from '@veltra/design/hooks'
import { Scrollers } from '@veltra/design/screen/scrollers'
import type { LiveNumber } from '@veltra/platform/liveNumber'
import { ScrollContext, useContextScrollHelpers } from './ScrollContext'
import { useScrollViewRef } from './useScrollViewRef'

type ContextProps<Scroller> = {
  /** Takes the position of the list in place of one of its own. */
  scrollPosition?: LiveNumber
  /**
   * Takes the place of the container's own ref, so the caller can reach the list while the
   * container still finds its node.
   */
  scrollerRef?: RefObject<Scroller | null>
}

type SizeHandler = (width: number, height: number) => void
type Options = { scrollPosition?: LiveNumber; onContentSizeChange?: SizeHandler }

/** What a container sets itself, whatever its caller gives. */
const useContextScroller = (
  scroller: RefObject<{ getScrollableNode?: () => unknown } | null>,
  { scrollPosition, onContentSizeChange }: Options,
) => {
  // The node is looked up at each call, since the ref is still empty while the first render runs.
  // The result is undefined until the scroller is mounted, or if it has no `getScrollableNode`.
  const helpers = useContextScrollHelpers(() => scroller.current?.getScrollableNode?.(), scrollPosition)
  const handleSize: SizeHandler = useConstCallback((width, height) => {
    // The caller's handler runs before the listeners of the context, and both run within the same
    // event.
    onContentSizeChange?.(width, height)
    helpers.onContentSizeChange()
  })
  return {
    value: helpers.value,
    // Every movement counts, not one in so many.
    props: { onScroll: helpers.onScroll, onContentSizeChange: handleSize, scrollEventThrottle: 1 },
  }
}

/** For long lists: phones use the rows that have left the screen again for others. */
export const ContextFlashList = <Item,>({
  scrollPosition,
  scrollerRef,
  ...props
}: FlashListProps<Item> & ContextProps<FlashListRef<Item>>) => {
  const ownRef = useRef<FlashListRef<Item>>(null)
  const list = scrollerRef ?? ownRef
  // `scrollPosition` was taken out of `props` so that it doesn't reach the list; the hook gets it
  // back here.
  const context = useContextScroller(list, { ...props, scrollPosition })
  // It must be the ref that the list is given below, or a press on the tab already open would have
  // nothing to scroll.
  useScrollToTop(list)
  return (
    <ScrollContext value={context.value}>
      <Scrollers.FlashList {...props} {...context.props} ref={list} />
    </ScrollContext>
  )
}

export const ContextFlatList = <Item,>({
  scrollPosition,
  scrollerRef,
  ...props
}: FlatListProps<Item> & ContextProps<FlatList<Item>>) => {
  const ownRef = useRef<FlatList<Item>>(null)
  const list = scrollerRef ?? ownRef
  const context = useContextScroller(list, { ...props, scrollPosition })
  useScrollToTop(list)
  return (
    <ScrollContext value={context.value}>
      <Scrollers.FlatList {...props} {...context.props} ref={list} />
    </ScrollContext>
  )
}

export const ContextScrollView = ({
  scrollPosition,
  ref,
  ...props
}: ScrollViewProps & { scrollPosition?: LiveNumber; ref?: RefObject<ScrollView | null> }) => {
  // Called even when the caller gives a ref, because hooks must run in the same order at each
  // render.
  const ownRef = useScrollViewRef()
  const scroller = ref ?? ownRef
  const context = useContextScroller(scroller, { ...props, scrollPosition })
  useScrollToTop(scroller)
  return (
    <ScrollContext value={context.value}>
      <Scrollers.ScrollView {...props} {...context.props} ref={scroller} />
    </ScrollContext>
  )
}

/** A press on its tab doesn't scroll it to its top. */
export const ContextSectionList = <Item, Section = DefaultSectionT>({
  scrollPosition,
  ...props
}: SectionListProps<Item, Section> & { scrollPosition?: LiveNumber }) => {
  // Serves only to find the native node; callers have no prop to replace it.
  const list = useRef<SectionList<Item, Section>>(null)
  const context = useContextScroller(list, { ...props, scrollPosition })
  return (
    <ScrollContext value={context.value}>
      <Scrollers.SectionList {...props} {...context.props} ref={list} />
    </ScrollContext>
  )
}
