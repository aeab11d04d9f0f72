/*
 * Looks for the smallest and the largest y value in the context, takes the entries at the same
 * indexes and marks each with a point and its number. The number of the highest entry stands at
 * the top edge, that of the lowest at the bottom, and both are placed sideways by the x of their
 * entry.
 */
import { StyleSheet, Text } from 'react-native'
import Animated from 'react-native-reanimated'
import { NumberValue } from '@veltra/framework/NumberValue'
import { getExtent } from '../drawing/scale'
import { ChartPoint } from './ChartPoint'
import { useChartInteractionsContext } from './context'
import { useCoordsByEntry } from './hooks/useCoordsByEntry'
import { useTextPosition } from './hooks/useLabel'
import type { ChartEntry } from './types'
import { useLabelTextStyle } from './useLabelTextStyle'

interface MarkProps {
  entry: ChartEntry
  edge: 'top' | 'bottom'
  color?: string
  colorKey?: string
}

/**
 * Once `entry` and `edge` are taken out, the rest holds just the colours for the point.
 */
const Mark = ({ entry, edge, ...colors }: MarkProps) => {
  const textStyle = useLabelTextStyle()
  const { textAnimation, handleTextLayout } = useTextPosition(entry.x)
  return (
    <>
      <ChartPoint {...colors} {...useCoordsByEntry(entry)} reverse />
      <Animated.View style={[styles.value, { [edge]: 0 }, textAnimation]}>
        <Text onLayout={handleTextLayout} style={textStyle}>
          {new NumberValue(entry.y).toString()}
        </Text>
      </Animated.View>
    </>
  )
}

/** The highest and the lowest value of the series, shown at rest. */
export const ChartHighLow = (colors: Pick<MarkProps, 'color' | 'colorKey'>) => {
  const { data, yValues, isLoading } = useChartInteractionsContext()
  const { min, max } = getExtent(yValues)
  // Of equal values the first is marked: in 4, 7, 7 it is the entry at index 1. If all values are
  // the same, both marks lie on the first entry. Without data `indexOf` gives -1, both entries are
  // undefined, and nothing is drawn.
  const [lowest, highest] = [data[yValues.indexOf(min)], data[yValues.indexOf(max)]]
  if (isLoading || !lowest || !highest) return null
  return (
    <>
      <Mark {...colors} entry={lowest} edge="bottom" />
      <Mark {...colors} entry={highest} edge="top" />
    </>
  )
}

const styles = StyleSheet.create({
  value: { position: 'absolute', left: 0, pointerEvents: 'none' },
})
