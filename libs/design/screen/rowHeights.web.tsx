import { useState, type ComponentType } from 'react'
import {
  StyleSheet,
  View,
  type LayoutChangeEvent,
  type ScrollViewProps,
  type StyleProp,
  type ViewProps,
  type ViewStyle,
} from 'react-native'

/** Until the first row is drawn. */
const USUAL_HEIGHT = 64
/** Rows are drawn three screens above and below the one that is seen. */
const DRAWN_SCREENS = 7

/**
 * How high the rows of a list are, and where they begin. Those that were never drawn count as high as the others are on
 * average.
 */
export const createRowHeights = (gap = 0) => {
  const heights: number[] = []
  let sum = 0
  let count = 0
  /** Where rows begin, as far as that was asked for. */
  const offsets = [0]

  const getHeight = (index: number) => heights[index] ?? (count ? sum / count : USUAL_HEIGHT)
  return {
    measure(index: number, { y, height }: { y: number; height: number }) {
      // While another page covers the list, its rows measure nothing.
      if (!height || heights[index] === height) return
      sum += height - (heights[index] ?? 0)
      if (heights[index] === undefined) count++
      heights[index] = height
      if (index === 0) offsets[0] = y
      offsets.length = Math.min(offsets.length, index + 1)
    },
    getLayout(index: number) {
      while (offsets.length <= index) {
        const last = offsets.length - 1
        offsets.push(offsets[last]! + getHeight(last) + gap)
      }
      return { index, length: getHeight(index), offset: offsets[index]! }
    },
  }
}

interface CellProps extends ViewProps {
  index: number
}

const createListProps = (style: StyleProp<ViewStyle>) => {
  const { gap, rowGap = gap } = StyleSheet.flatten(style) ?? {}
  const rows = createRowHeights(Number(rowGap ?? 0))
  return {
    getItemLayout: (_data: unknown, index: number) => rows.getLayout(index),
    CellRendererComponent: ({ index, ...props }: CellProps) => (
      <View
        {...props}
        onLayout={({ nativeEvent }: LayoutChangeEvent) => rows.measure(index, nativeEvent.layout)}
      />
    ),
    windowSize: DRAWN_SCREENS,
  }
}

type ListProps = Pick<ScrollViewProps, 'contentContainerStyle'>

/**
 * Gives lists their whole length from the start, so that the end is one movement away, however many rows there are. By
 * itself a list ends with the last row that was drawn, and draws ten more each time somebody gets there.
 */
export const withRowHeights = <List,>(list: List) => {
  const PlainList = list as ComponentType<ListProps>
  const KnownList = (props: ListProps) => {
    const [listProps] = useState(() => createListProps(props.contentContainerStyle))
    return <PlainList {...listProps} {...props} />
  }
  return KnownList as unknown as List
}
