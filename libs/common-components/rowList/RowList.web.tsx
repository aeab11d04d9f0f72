import { memo, startTransition, useEffect, useImperativeHandle, useRef, useState } from 'react'
import {
  ScrollView,
  StyleSheet,
  View,
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ViewStyle,
} from 'react-native'
import { BehaviorSubject, debounceTime, distinctUntilChanged, map, type Observable } from 'rxjs'
import { whenDrawn } from '@veltra/platform/whenDrawn'
import { NearScreenContext } from './nearScreen'
import type { RowListProps } from './RowList'

export type { RowListHandle, RowListProps } from './RowList'

/** They come a frame before the others, so that the first prices show sooner. */
const FIRST_ROWS = 3
/** Fills most phones; on the longest the last rows follow at once. */
const SCREEN_ROWS = 11
/** As far from the middle of the screen a row is on it, or about to come there. */
const NEAR_ROWS = 14
const ROWS_PER_STEP = 4
const SCROLL_EVENT_THROTTLE_IN_MS = 100

/**
 * A long list of rows of one height. A browser scrolls rows that are there far more smoothly than it draws new ones, so
 * after the first screenful the others follow while nothing else is to be done.
 */
export const RowList = <Item,>({
  data,
  keyExtractor,
  renderItem,
  onViewableItemsChanged,
  ref,
  testID,
}: RowListProps<Item>) => {
  const scrollView = useRef<ScrollView>(null)
  const [drawn, setDrawn] = useState(FIRST_ROWS)
  const [rowHeight, setRowHeight] = useState<number>()
  /** The row in the middle of the screen. */
  const [middle$] = useState(() => new BehaviorSubject(0))
  const isComplete = drawn >= data.length

  useEffect(() => {
    if (drawn < SCREEN_ROWS) void whenDrawn().then(() => setDrawn(SCREEN_ROWS))
    else if (!isComplete) startTransition(() => setDrawn(drawn + ROWS_PER_STEP))
  }, [isComplete, drawn])

  useEffect(() => {
    if (!onViewableItemsChanged) return undefined
    const seen$ = middle$.pipe(debounceTime(SCROLL_EVENT_THROTTLE_IN_MS))
    const subscription = seen$.subscribe(middle => {
      const first = Math.max(0, middle - Math.ceil(SCREEN_ROWS / 2))
      const seen = data.slice(first, Math.max(middle, first) + SCREEN_ROWS)
      onViewableItemsChanged({ viewableItems: seen.map(item => ({ item })) })
    })
    return () => subscription.unsubscribe()
  }, [data, middle$, onViewableItemsChanged])

  useImperativeHandle(ref, () => ({ scrollToTop: () => scrollView.current?.scrollTo({ y: 0 }) }), [])

  const handleScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { contentOffset, layoutMeasurement } = nativeEvent
    if (rowHeight) middle$.next(Math.round((contentOffset.y + layoutMeasurement.height / 2) / rowHeight))
  }

  return (
    <ScrollView
      ref={scrollView}
      testID={testID}
      contentContainerStyle={styles.content}
      onScroll={handleScroll}
      scrollEventThrottle={SCROLL_EVENT_THROTTLE_IN_MS}
    >
      {data.slice(0, drawn).map((item, index) => (
        <Row
          key={keyExtractor(item)}
          item={item}
          renderItem={renderItem}
          index={index}
          middle$={middle$}
          height={rowHeight}
          onHeight={index === 0 ? setRowHeight : undefined}
        />
      ))}
    </ScrollView>
  )
}

interface RowProps<Item> extends Pick<RowListProps<Item>, 'renderItem'> {
  item: Item
  index: number
  middle$: Observable<number>
  height?: number
  onHeight?: (height: number) => void
}

const PlainRow = <Item,>({ item, renderItem, index, middle$, height, onHeight }: RowProps<Item>) => {
  const isNearScreen$ = middle$.pipe(
    map(middle => Math.abs(index - middle) <= NEAR_ROWS),
    distinctUntilChanged(),
  )
  const measure = onHeight && (({ nativeEvent }: LayoutChangeEvent) => onHeight(nativeEvent.layout.height))
  return (
    <NearScreenContext value={isNearScreen$}>
      <View style={height !== undefined && [styles.row, { height }]}>
        <View onLayout={measure}>{renderItem(item)}</View>
      </View>
    </NearScreenContext>
  )
}
const Row = memo(PlainRow) as typeof PlainRow

// These styles exist only in browsers, so the phones' types don't know them. With them a browser knows that a new text in a
// row moves nothing else, and lays out that row alone: it can't do that inside a flexible box.
const styles = StyleSheet.create({
  content: { display: 'block' } as unknown as ViewStyle,
  row: { contain: 'strict' } as ViewStyle,
})
