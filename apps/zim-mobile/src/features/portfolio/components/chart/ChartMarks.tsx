import { StyleSheet, View } from 'react-native'
import Animated, { type AnimatedStyle } from 'react-native-reanimated'
import { ArrowDown } from '@veltra/design/icons/ArrowDown'
import type { IconComponent } from '@veltra/design/icons/core/createIconComponent'
import { ArrowTop } from '@veltra/design/icons/ArrowTop'
import { Layout } from '@veltra/design/layout'
import { ZimTextDuo } from '@veltra/design/text-duo'
import type { ChartMark } from '@veltra/portfolio/history/performance'

interface MarkRowProps {
  mark?: ChartMark
  /** Of the whole series, over which the mark stands. */
  pointCount: number
  isShown: boolean
  animatedStyle: AnimatedStyle<{ opacity: number }>
  getFormattedValue: (value: number) => string
  currency: string
}

/** Reaches into the chart, which leaves it room above and below its line. */
const OVERLAP = 20

const createMarkRow = (Icon: IconComponent, shift: number) => {
  const MarkRow = ({
    mark,
    pointCount,
    isShown,
    animatedStyle,
    getFormattedValue,
    currency,
  }: MarkRowProps) => (
    <Animated.View style={[styles.row, { transform: [{ translateY: shift }] }, animatedStyle]}>
      {mark && mark.index >= 0 && isShown && (
        <Layout horizontal align="center" spacingHorizontal={4}>
          <View style={{ flex: mark.index }} />
          <Icon tone="dimmed" size="xs" />
          <ZimTextDuo
            type="label3"
            tone="neutral"
            numberOfLines={1}
            primaryText={getFormattedValue(mark.value)}
            secondaryText={currency}
          />
          <View style={{ flex: pointCount - 1 - mark.index }} />
        </Layout>
      )}
    </Animated.View>
  )
  return MarkRow
}

/** The highest value of a chart, above the point that has it. */
export const High = createMarkRow(ArrowTop, OVERLAP)
/** The lowest value of a chart, below the point that has it. */
export const Low = createMarkRow(ArrowDown, -OVERLAP)

const styles = StyleSheet.create({ row: { minHeight: 20, pointerEvents: 'none' } })
