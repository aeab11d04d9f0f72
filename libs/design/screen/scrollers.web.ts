import {
  FlatList,
  ScrollView,
  SectionList,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
} from 'react-native'
import type { LiveNumber } from '@veltra/platform/liveNumber'

/** A browser scrolls rows that stay more smoothly than rows that are used again for others. */
export const Scrollers = { ScrollView, FlatList, SectionList, FlashList: FlatList }

/** Writes the offset of the content into the position with every movement. */
export const useScrollHandler =
  (scrollPosition: LiveNumber) =>
  ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
    scrollPosition.set(nativeEvent.contentOffset.y)

/** Browsers place the scroll indicator by themselves. */
export const useIndicatorProps = () => ({})
