import {
  FlatList,
  ScrollView,
  SectionList,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
} from 'react-native'
import type { LiveNumber } from '@veltra/platform/liveNumber'
import { LongList } from './LongList.web'

export const Scrollers = { ScrollView, FlatList, SectionList, FlashList: LongList }

/** Writes the offset of the content into the position with every movement. */
export const useScrollHandler =
  (scrollPosition: LiveNumber) =>
  ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
    scrollPosition.set(nativeEvent.contentOffset.y)

/** Browsers place the scroll indicator by themselves. */
export const useIndicatorProps = () => ({})
