/*
 * Puts the chart's parts into one view that listens for the provider's gestures and hands its
 * layout to the provider, which reckons with that width. It also watches `isActive` in the context
 * and tells the owner when an interaction starts or ends.
 */
import { useEffect, useRef, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Gesture, GestureDetector } from 'react-native-gesture-handler'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import { useChartInteractionsContext } from './context'

export interface ChartGestureHandlersProps {
  onInteractionStart?: () => void
  onInteractionEnd?: () => void
  children?: ReactNode
}

export const ChartGestureHandlers = ({
  onInteractionStart,
  onInteractionEnd,
  children,
}: ChartGestureHandlersProps) => {
  const { isActive, longPressHandler, panGesture, onLayout } = useChartInteractionsContext()
  // Begins with the current value, because the effect also runs after mounting and would otherwise
  // report an end that had no start.
  const wasActive = useRef(isActive)
  const report = useEffectEvent(() => {
    if (isActive === wasActive.current) return
    wasActive.current = isActive
    if (isActive) onInteractionStart?.()
    else onInteractionEnd?.()
  })
  useEffect(() => report(), [isActive])

  // A gesture may be undefined in the context; such a one is left out before the rest are
  // combined.
  const gestures = [longPressHandler, panGesture].filter(gesture => gesture !== undefined)
  // With `pan-y` a browser keeps vertical scrolling for itself, so the page still scrolls from a
  // touch on the chart.
  return (
    <GestureDetector gesture={Gesture.Simultaneous(...gestures)} touchAction="pan-y">
      <View collapsable={false} onLayout={onLayout} style={styles.container}>
        {children}
      </View>
    </GestureDetector>
  )
}

const styles = StyleSheet.create({ container: { flex: 1, zIndex: 10, overflow: 'hidden' } })
