import { useImperativeHandle, useRef, type ComponentType, type Ref } from 'react'
import {
  FlatList,
  ScrollView,
  SectionList,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ScrollViewProps,
} from 'react-native'
import { getDragDismissal } from '@veltra/platform/dragDismissal'
import type { LiveNumber } from '@veltra/platform/liveNumber'
import { useScrollByKeys } from '@veltra/platform/scrollByKeys'
import { LongList } from './LongList.web'
import { withRowHeights } from './rowHeights.web'
import { useFreeBar } from './scrollBars.web'

type ScrollerProps = ScrollViewProps & { ref?: Ref<ScrollView> }

/** What phones do by themselves. The container is typed as it was, as it may have rows of any kind. */
const improve = <Scroller,>(container: Scroller) => {
  const Container = container as ComponentType<ScrollerProps>
  const Improved = ({ ref, ...props }: ScrollerProps) => {
    const scroller = useRef<ScrollView>(null)
    useImperativeHandle(ref, () => scroller.current as ScrollView)
    useScrollByKeys(scroller)
    useFreeBar(scroller)
    return <Container {...props} {...getDragDismissal(props.keyboardDismissMode)} ref={scroller} />
  }
  return Improved as unknown as Scroller
}

export const Scrollers = {
  ScrollView: improve(ScrollView),
  FlatList: improve(withRowHeights(FlatList)),
  SectionList: improve(withRowHeights(SectionList)),
  FlashList: improve(withRowHeights(LongList)),
}

/** Writes the offset of the content into the position with every movement. */
export const useScrollHandler =
  (scrollPosition: LiveNumber) =>
  ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
    scrollPosition.set(nativeEvent.contentOffset.y)

/** Browsers place the scroll indicator by themselves. */
export const useIndicatorProps = () => ({})
