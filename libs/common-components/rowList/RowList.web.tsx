import { useImperativeHandle, useRef, useState } from 'react'
import {
  ScrollView,
  StyleSheet,
  View,
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ViewStyle,
} from 'react-native'
import { BehaviorSubject } from 'rxjs'
import { getDragDismissal } from '@veltra/platform/dragDismissal'
import type { RowListProps } from './RowList'
import { Rows } from './Rows.web'

export type { RowListHandle, RowListProps } from './RowList'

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
  header,
  stickyHeader,
  footer,
  listKey,
  contentContainerStyle,
  ref,
  ...props
}: RowListProps<Item>) => {
  const scrollView = useRef<ScrollView>(null)
  const heights = useRef({ header: 0, sticky: 0, row: 0 })
  /** The row in the middle of the screen. */
  const [middle$] = useState(() => new BehaviorSubject(0))

  useImperativeHandle(ref, () => ({ scrollToTop: () => scrollView.current?.scrollTo({ y: 0 }) }), [])

  const handleScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { contentOffset, layoutMeasurement } = nativeEvent
    const { header: above, sticky, row } = heights.current
    const middle = contentOffset.y + layoutMeasurement.height / 2 - above - sticky
    if (row) middle$.next(Math.max(0, Math.round(middle / row)))
  }
  const measure =
    (part: keyof typeof heights.current) =>
    ({ nativeEvent }: LayoutChangeEvent) => {
      heights.current[part] = nativeEvent.layout.height
    }

  return (
    <ScrollView
      {...props}
      {...getDragDismissal(props.keyboardDismissMode)}
      ref={scrollView}
      contentContainerStyle={[styles.content, contentContainerStyle]}
      onScroll={handleScroll}
      scrollEventThrottle={SCROLL_EVENT_THROTTLE_IN_MS}
    >
      {header && <View onLayout={measure('header')}>{header}</View>}
      {stickyHeader && (
        <View style={styles.sticky} onLayout={measure('sticky')}>
          {stickyHeader}
        </View>
      )}
      <Rows
        key={listKey}
        data={data}
        keyExtractor={keyExtractor}
        renderItem={renderItem}
        onViewableItemsChanged={onViewableItemsChanged}
        footer={footer}
        middle$={middle$}
        onRowHeight={height => (heights.current.row = height)}
      />
    </ScrollView>
  )
}

// These styles exist only in browsers, so the phones' types don't know them.
const styles = StyleSheet.create({
  // A browser can't lay out a row alone inside a flexible box.
  content: { display: 'block' } as unknown as ViewStyle,
  sticky: { position: 'sticky', top: 0, zIndex: 1 } as unknown as ViewStyle,
})
