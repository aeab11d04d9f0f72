import { useState } from 'react'
import { StyleSheet, View, type ViewProps, type ViewStyle } from 'react-native'

const PERIOD_IN_MS = 1600

/** The browser moves the opacity by itself. A skeleton that comes later joins the others in the middle of their pulse. */
export const PulsingView = ({ style, ...props }: ViewProps) => {
  const [phase] = useState(() => ({ animationDelay: `${-performance.now() % PERIOD_IN_MS}ms` }) as ViewStyle)
  return <View {...props} style={[style, styles.pulse, phase]} />
}

// These styles exist only in browsers, so the phones' types don't know them.
const styles = StyleSheet.create({
  pulse: {
    animationKeyframes: { '0%, 100%': { opacity: 1 }, '50%': { opacity: 0.4 } },
    animationDuration: `${PERIOD_IN_MS}ms`,
    animationIterationCount: 'infinite',
    animationTimingFunction: 'ease-in-out',
  } as ViewStyle,
})
