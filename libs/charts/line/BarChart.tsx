/*
 * Draws the provider's entries as bars that rise or fall from a zero line. The colour and opacity
 * of each bar come from the theme and the entry under the finger; the positions are worked out
 * only once the box has been measured. While the chart loads, its box stays empty at full height,
 * so the layout around it doesn't jump. While it updates, the bars stay and a spinner lies over
 * them.
 */
import { useMemo } from 'react'
import { StyleSheet, View } from 'react-native'
import { addTestID } from '@veltra/common-components/legacy/addTestID'
import { Rect } from '@veltra/design/icons/core/svg'
import { LoadingSpinner } from '@veltra/design/loading'
import { useTheme } from '@veltra/design/theme'
import { color } from '@veltra/design/tokens/colors'
import { Drawing } from '../drawing/Drawing'
import { createScale, getExtent, type Insets, type Size } from '../drawing/scale'
import { DEFAULT_LINE_CHART_HEIGHT } from './constants'
import { useChartInteractionsContext } from './context'

const BAR_COLORS = {
  dark: { positive: color.green[200], negative: color.red[400] },
  light: { positive: color.green[300], negative: color.red[400] },
}
const FAINT = 0.4
const DEFAULT_INSET: Insets = { top: 20, bottom: 20 }
/**
 * The share of each slot that stays free, half of it on either side of the bar.
 */
const GAP = 0.3

interface Bar {
  value: number
  fill: string
  opacity: number
}

/** One bar for each entry; those that are not under the finger fade. */
const useBars = () => {
  const { data, entryAtIndex, isActive } = useChartInteractionsContext()
  const colors = BAR_COLORS[useTheme()]
  // The context has an entry at rest too, so `isActive` decides. Without it the bars would stay
  // faded after the finger has left.
  const activeX = isActive ? entryAtIndex?.x : undefined
  return useMemo(
    () =>
      data.map(({ x, y }): Bar => ({
        value: y,
        fill: y >= 0 ? colors.positive : colors.negative,
        opacity: activeX === undefined || x === activeX ? 1 : FAINT,
      })),
    [data, colors, activeX],
  )
}

const Bars = ({ bars, size, inset }: { bars: Bar[]; size: Size; inset: Insets }) => {
  const { top = 0, bottom = 0, left = 0, right = 0 } = inset
  // Zero is part of the extent, so the zero line stays inside the box when all values have the
  // same sign: values from 2 to 7 are scaled from 0 to 7.
  const toY = createScale(getExtent([0, ...bars.map(({ value }) => value)]), size.height - bottom, top)
  // Ten bars in a width of 300 without insets get slots of 30: each bar is 21 wide, with 4.5 free
  // on either side.
  const slot = (size.width - left - right) / bars.length
  return bars.map(({ value, fill, opacity }, index) => {
    // Positions grow downwards, so the smaller one is the bar's top edge. In a height of 120 with
    // insets of 20 and values from -5 to 5, zero lies at 60. The bar for 5 then goes from 20 to
    // 60, the one for -5 from 60 to 100.
    const [from, to] = [toY(0), toY(value)]
    return (
      <Rect
        key={index}
        x={left + slot * (index + GAP / 2)}
        y={Math.min(from, to)}
        width={slot * (1 - GAP)}
        // A value of zero shows as a thin line.
        height={Math.max(1, Math.abs(to - from))}
        rx={2}
        fill={fill}
        opacity={opacity}
      />
    )
  })
}

export interface BarChartProps {
  barChartContentInset?: Insets
  height?: number
  isLoading?: boolean
  /** Shows that newer values are on their way. */
  isUpdating?: boolean
}

export const BarChart = ({
  barChartContentInset = DEFAULT_INSET,
  height = DEFAULT_LINE_CHART_HEIGHT,
  isLoading,
  isUpdating = false,
}: BarChartProps) => {
  const context = useChartInteractionsContext()
  const bars = useBars()
  // The provider uses the same correction to find the entry under the finger. It has to be kept
  // free on the right here as well, or bars and finger would no longer match.
  const inset = {
    ...barChartContentInset,
    right: (barChartContentInset.right ?? 0) + context.barChartCorrection,
  }
  // Loading can be told to this part alone or to the whole chart; either one hides the bars.
  const isWaiting = isLoading || context.isLoading
  return (
    <View testID={addTestID('Bar Chart')} style={{ height }}>
      {!isWaiting && (
        <Drawing style={{ height }}>{size => <Bars bars={bars} size={size} inset={inset} />}</Drawing>
      )}
      {!isWaiting && isUpdating && (
        <View style={styles.overlay}>
          <LoadingSpinner />
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  overlay: {
    position: 'absolute',
    inset: 0,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
})
