/*
 * Draws the highlight at the rectangle measured for the selected option. Its width, horizontal
 * place and colour animate together over the same time, while top, height and corner radius apply
 * at once.
 */
import { StyleSheet, type LayoutRectangle } from 'react-native'
import Animated, { useAnimatedStyle, withTiming } from 'react-native-reanimated'
import { useSegmentedControlBackgroundStyles, type SegmentedControlTone } from './styles'

const SLIDE = { duration: 300 }

interface SegmentedControlBackgroundProps {
  /** Of the selected option. */
  layout: LayoutRectangle
  tone: SegmentedControlTone
  borderRadius: number
}

/** Slides to the selected option and takes the colour of its tone. */
export const SegmentedControlBackground = ({
  layout: { x, y, width, height },
  tone,
  borderRadius,
}: SegmentedControlBackgroundProps) => {
  const backgroundColor = useSegmentedControlBackgroundStyles(tone)
  const slide = useAnimatedStyle(() => ({
    width: withTiming(width, SLIDE),
    backgroundColor: withTiming(backgroundColor, SLIDE),
    transform: [{ translateX: withTiming(x, SLIDE) }],
  }))
  return <Animated.View style={[styles.highlight, { top: y, height, borderRadius }, slide]} />
}

/**
 * `left: 0` is where `translateX` counts from: a layout `x` of 120 puts the highlight 120 points
 * into the strip.
 */
const styles = StyleSheet.create({ highlight: { position: 'absolute', left: 0, pointerEvents: 'none' } })
