/*
 * Shows a text about the entry under the finger. `useLabel` takes the function that makes the text
 * and gives back the text, the style that moves it, and the handler that measures it. A
 * `formatter` from the caller takes the place of the time format, and then `timeStyle` and
 * `yesterdayText` have no effect.
 */
import { StyleSheet, type StyleProp, type TextStyle, type ViewStyle } from 'react-native'
import { Text } from 'react-native'
import Animated from 'react-native-reanimated'
import { formatTimeLabel, type TimeStyle } from '@veltra/app-shared/formatting/formatTimeLabel'
import { useChartInteractionsContext } from './context'
import { useLabel } from './hooks/useLabel'
import type { ChartEntry } from './types'
import { useLabelTextStyle } from './useLabelTextStyle'

export interface ChartLabelProps {
  /** What is said of the entry under the finger; its time, unless told otherwise. */
  formatter?: (entry?: ChartEntry) => string
  timeStyle?: TimeStyle
  yesterdayText?: string
  style?: StyleProp<ViewStyle>
  textStyle?: StyleProp<TextStyle>
}

export const ChartLabel = ({
  formatter,
  timeStyle,
  yesterdayText = '',
  style,
  textStyle,
}: ChartLabelProps) => {
  const { locale } = useChartInteractionsContext()
  // The marks for the highest and lowest value use the same style, which keeps the texts of a
  // chart alike. `textStyle` comes after it in the list and wins.
  const labelTextStyle = useLabelTextStyle()
  const { label, textAnimation, handleTextLayout } = useLabel(
    formatter ?? formatTimeLabel({ locale, yesterdayText, timeStyle }),
  )
  return (
    <Animated.View style={[styles.label, textAnimation, style]}>
      <Text onLayout={handleTextLayout} style={[labelTextStyle, textStyle]}>
        {label}
      </Text>
    </Animated.View>
  )
}

/**
 * The label takes no touches, so it can't get in the way of scrubbing.
 */
const styles = StyleSheet.create({
  label: { position: 'absolute', top: 0, left: 0, pointerEvents: 'none' },
})
