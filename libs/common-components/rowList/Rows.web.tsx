import { memo, startTransition, useEffect, useState } from 'react'
import { StyleSheet, View, type LayoutChangeEvent, type ViewStyle } from 'react-native'
import { debounceTime, distinctUntilChanged, map, type Observable } from 'rxjs'
import { whenDrawn } from '@veltra/platform/whenDrawn'
import { NearScreenContext } from './nearScreen'
import type { RowListProps } from './RowList'

/** They come a frame before the others, so that the first prices show sooner. */
const FIRST_ROWS = 3
/** Fills most phones; on the longest the last rows follow at once. */
const SCREEN_ROWS = 11
/** As far from the middle of the screen a row is on it, or about to come there. */
const NEAR_ROWS = 14
const ROWS_PER_STEP = 4
const SCROLL_REST_IN_MS = 100

interface RowsProps<Item> extends Pick<
  RowListProps<Item>,
  'data' | 'keyExtractor' | 'renderItem' | 'onViewableItemsChanged' | 'footer'
> {
  /** The row in the middle of the screen. */
  middle$: Observable<number>
  onRowHeight: (height: number) => void
}

export const Rows = <Item,>({
  data,
  keyExtractor,
  renderItem,
  onViewableItemsChanged,
  footer,
  middle$,
  onRowHeight,
}: RowsProps<Item>) => {
  const [drawn, setDrawn] = useState(FIRST_ROWS)
  const [rowHeight, setRowHeight] = useState<number>()
  const isComplete = drawn >= data.length

  useEffect(() => {
    if (drawn < SCREEN_ROWS) void whenDrawn().then(() => setDrawn(SCREEN_ROWS))
    else if (!isComplete) startTransition(() => setDrawn(drawn + ROWS_PER_STEP))
  }, [isComplete, drawn])

  useEffect(() => {
    if (!onViewableItemsChanged) return undefined
    const subscription = middle$.pipe(debounceTime(SCROLL_REST_IN_MS)).subscribe(middle => {
      const first = Math.max(0, middle - Math.ceil(SCREEN_ROWS / 2))
      const seen = data.slice(first, middle + SCREEN_ROWS)
      onViewableItemsChanged({ viewableItems: seen.map(item => ({ item })) })
    })
    return () => subscription.unsubscribe()
  }, [data, middle$, onViewableItemsChanged])

  const keepHeight = (height: number) => {
    // While another page covers the list, its rows measure nothing.
    if (!height) return
    onRowHeight(height)
    setRowHeight(height)
  }

  return (
    <>
      {data.slice(0, drawn).map((item, index) => (
        <Row
          key={keyExtractor(item)}
          item={item}
          renderItem={renderItem}
          index={index}
          middle$={middle$}
          height={rowHeight}
          onHeight={index === 0 ? keepHeight : undefined}
        />
      ))}
      {/* Texts need the box around that all screens give them; the list itself is none. */}
      {isComplete && footer && <View>{footer}</View>}
    </>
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

// Only browsers know it: a new text in a row moves nothing else, so the browser lays out that row alone.
const styles = StyleSheet.create({ row: { contain: 'strict' } as ViewStyle })
