/*
 * Draws the same series twice, a faint copy behind and a full one in front that ends at the
 * finger. At rest the faint copy is transparent and the front one is whole. Both take their
 * series, colour and loading state from the chart's context.
 */
import { StyleSheet } from 'react-native'
import Animated, { useAnimatedStyle } from 'react-native-reanimated'
import { SCRUBBER_CHART_INSET } from './constants'
import { useChartInteractionsContext } from './context'
import { useChartComponentColor } from './hooks/useChartComponentColor'
import { useChartTransforms } from './hooks/useChartTransforms'
import { LineChart } from './LineChart'

const FAINT = 0.3

/** The series as a line that fades right of the finger. */
export const ScrubberChart = ({ hasGradient = false }: { hasGradient?: boolean }) => {
  const { active, yValues, isLoading } = useChartInteractionsContext()
  const lineColor = useChartComponentColor()
  // With a width of 300 and the finger at 100, the outer view moves 200 to the left and clips, and
  // the inner one moves 200 back, so the first 100 stay visible.
  const { transformStyle, transformNegativeStyle } = useChartTransforms()
  const faint = useAnimatedStyle(() => ({ opacity: active.get() * FAINT }))
  // Both copies share these props, so that their lines coincide.
  const look = { points: yValues, lineColor, isLoading, contentInset: SCRUBBER_CHART_INSET }
  return (
    <>
      <Animated.View style={[styles.behind, faint]}>
        <LineChart {...look} />
      </Animated.View>
      <Animated.View style={transformNegativeStyle}>
        <Animated.View style={transformStyle}>
          <LineChart {...look} useArea={hasGradient} hasGradient={hasGradient} />
        </Animated.View>
      </Animated.View>
    </>
  )
}

const styles = StyleSheet.create({ behind: { position: 'absolute', inset: 0 } })
