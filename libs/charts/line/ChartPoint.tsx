import { StyleSheet } from 'react-native'
import Animated, { useAnimatedStyle } from 'react-native-reanimated'
import { DOT_RANGE, INDICATOR_SIZE } from './constants'
import { useChartInteractionsContext } from './context'
import { useChartComponentColor } from './hooks/useChartComponentColor'
import { useCoordsByEntry } from './hooks/useCoordsByEntry'

interface ColorProps {
  color?: string
  colorKey?: string
}

export interface ChartPointProps extends ColorProps {
  /** As a share of the width; without it the dot follows the finger. */
  x?: number
  /** As a share of the height, from the top; without it there is no dot. */
  y?: number
  /** Shows at rest, in place of while a finger scrubs. */
  reverse?: boolean
}

export const ChartPoint = ({
  x: shareOfWidth,
  y = -1,
  reverse = false,
  color,
  colorKey,
}: ChartPointProps) => {
  const { active, x, chartWidth } = useChartInteractionsContext()
  const backgroundColor = useChartComponentColor(color, colorKey)
  const top = DOT_RANGE.top + y * (DOT_RANGE.bottom - DOT_RANGE.top)
  const fixedX = shareOfWidth === undefined ? undefined : shareOfWidth * chartWidth
  const place = useAnimatedStyle(() => {
    const visibility = reverse ? 1 - active.get() : active.get()
    return {
      opacity: y < 0 ? 0 : visibility,
      transform: [{ translateX: (fixedX ?? x.get()) - INDICATOR_SIZE / 2 }],
    }
  })
  return <Animated.View style={[styles.dot, { top, backgroundColor }, place]} />
}

/** The dot on the line that follows the finger. */
export const ChartPointer = (props: ColorProps) => {
  const { entryAtIndex } = useChartInteractionsContext()
  return <ChartPoint {...props} y={useCoordsByEntry(entryAtIndex)?.y} />
}

const styles = StyleSheet.create({
  dot: {
    position: 'absolute',
    left: 0,
    width: INDICATOR_SIZE,
    height: INDICATOR_SIZE,
    borderRadius: INDICATOR_SIZE / 2,
    pointerEvents: 'none',
  },
})
