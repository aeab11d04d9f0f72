/*
 * Draws a vertical line, one point wide, at the finger's position. The position and the opacity
 * are shared values read inside an animated style, so the line follows the finger without a render
 * of this component.
 */
import { StyleSheet } from 'react-native'
import Animated, { useAnimatedStyle } from 'react-native-reanimated'
import { LINE_HEIGHT } from './constants'
import { useChartInteractionsContext } from './context'
import { useChartComponentColor } from './hooks/useChartComponentColor'

export interface ChartLineProps {
  color?: string
  /** Where the line begins, in points from the top. */
  lineTopOffset?: number
}

/** Marks where the finger is. */
export const ChartLine = ({ color, lineTopOffset = LINE_HEIGHT }: ChartLineProps) => {
  const { active, x, chartWidth } = useChartInteractionsContext()
  const backgroundColor = useChartComponentColor(color)
  // The line's own width is taken off at the right edge: in a chart 300 wide it goes no further
  // than 299. At 300 it would lie outside the gesture view, which cuts off what overflows.
  const place = useAnimatedStyle(() => ({
    opacity: active.get(),
    transform: [{ translateX: Math.min(x.get(), chartWidth - 1) }],
  }))
  return <Animated.View style={[styles.line, { top: lineTopOffset, backgroundColor }, place]} />
}

const styles = StyleSheet.create({
  line: { position: 'absolute', left: 0, bottom: 0, width: 1, pointerEvents: 'none' },
})
