/*
 * Places texts over a chart: one follows the finger and shows while it scrubs, the other stays at
 * a fixed entry and shows at rest. Both need handleTextLayout attached to the text; until it
 * reports a width, that counts as 0 and the text begins at its centre point.
 */
import type { LayoutChangeEvent } from 'react-native'
import { clamp, useAnimatedStyle, useSharedValue } from 'react-native-reanimated'
import { useChartInteractionsContext } from '../context'
import { placeText, toShareOfWidth } from '../positions'
import type { ChartEntry } from '../types'

const useTextWidth = () => {
  const textWidth = useSharedValue(0)
  const handleTextLayout = ({ nativeEvent }: LayoutChangeEvent) => textWidth.set(nativeEvent.layout.width)
  return { textWidth, handleTextLayout }
}

/** A text about the entry under the finger, which it follows. */
export const useLabel = (formatter: (entry?: ChartEntry) => string) => {
  const { active, x, entryAtIndex, chartWidth, barChartCorrection } = useChartInteractionsContext()
  const { textWidth, handleTextLayout } = useTextWidth()
  const textAnimation = useAnimatedStyle(() => {
    // Stops at the end of the last bar: with a width of 300 and 40 left free, a finger at 290
    // centres the text at 260.
    const center = clamp(x.get(), 0, chartWidth - barChartCorrection)
    return {
      opacity: active.get(),
      transform: [{ translateX: placeText(center, textWidth.get(), chartWidth) }],
    }
  })
  return { label: formatter(entryAtIndex), textAnimation, handleTextLayout }
}

/** Holds a text at the entry of a given `x`, and hides it while a finger scrubs. */
export const useTextPosition = (entryX?: number) => {
  const { active, xValues, chartWidth } = useChartInteractionsContext()
  const { textWidth, handleTextLayout } = useTextWidth()
  // Is -1 without an entry or when no entry has this x. The text is then transparent, so the
  // negative centre that follows from it doesn't show.
  const index = entryX === undefined ? -1 : xValues.indexOf(entryX)
  // The third of five entries in a width of 300 lies at 2 / 4 * 300 = 150.
  const center = toShareOfWidth(index, xValues.length) * chartWidth
  const textAnimation = useAnimatedStyle(() => ({
    opacity: index < 0 ? 0 : 1 - active.get(),
    transform: [{ translateX: placeText(center, textWidth.get(), chartWidth) }],
  }))
  return { textAnimation, handleTextLayout }
}
