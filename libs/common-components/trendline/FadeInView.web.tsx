import { useState } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import type { FadeInViewProps } from './FadeInView'

/** The browser moves the opacity by itself. */
export const FadeInView = ({ isFading, duration, style, ...props }: FadeInViewProps) => {
  const [fade] = useState(
    () => isFading && [styles.fade, { animationDuration: `${duration}ms` } as ViewStyle],
  )
  return <View {...props} style={[style, fade]} />
}

// These styles exist only in browsers, so the phones' types don't know them.
const styles = StyleSheet.create({
  fade: {
    animationKeyframes: { from: { opacity: 0 } },
    animationTimingFunction: 'cubic-bezier(0.455, 0.03, 0.515, 0.955)',
  } as ViewStyle,
})
