import { createElement, type ComponentType } from 'react'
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
import { LongList } from './LongList.web'

/** The wrapped container is typed as the container itself, which may have rows of any kind. */
const withDragDismissal = <Scroller>(container: Scroller) => {
  const Container = container as ComponentType<ScrollViewProps>
  const Dismissing = (props: ScrollViewProps) =>
    createElement(Container, { ...props, ...getDragDismissal(props.keyboardDismissMode) })
  return Dismissing as unknown as Scroller
}

export const Scrollers = {
  ScrollView: withDragDismissal(ScrollView),
  FlatList: withDragDismissal(FlatList),
  SectionList: withDragDismissal(SectionList),
  FlashList: withDragDismissal(LongList),
}

/** Writes the offset of the content into the position with every movement. */
export const useScrollHandler =
  (scrollPosition: LiveNumber) =>
  ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
    scrollPosition.set(nativeEvent.contentOffset.y)

/** Browsers place the scroll indicator by themselves. */
export const useIndicatorProps = () => ({})
