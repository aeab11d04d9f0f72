import { useState } from 'react'
import { StyleSheet, View, type ViewProps, type ViewStyle } from 'react-native'
import type { Pulse } from './createPulsingView'

/** Lets a view that comes later join the others in the middle of their pulse. */
const usePhase = (periodInMs: number) =>
  useState(() => ({ animationDelay: `${-performance.now() % periodInMs}ms` }) as ViewStyle)[0]

/** The browser moves the opacity by itself. */
export const createPulsingView = ({ from, to, periodInMs, isEased = false }: Pulse) => {
  // These styles exist only in browsers, so the phones' types don't know them.
  const styles = StyleSheet.create({
    pulse: {
      animationKeyframes: { '0%, 100%': { opacity: from }, '50%': { opacity: to } },
      animationDuration: `${periodInMs}ms`,
      animationIterationCount: 'infinite',
      animationTimingFunction: isEased ? 'ease-in-out' : 'linear',
    } as ViewStyle,
  })
  return ({ style, ...props }: ViewProps) => (
    <View {...props} style={[style, styles.pulse, usePhase(periodInMs)]} />
  )
}
