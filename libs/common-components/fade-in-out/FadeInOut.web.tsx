import { StyleSheet, View, type ViewStyle } from 'react-native'
import type { FadeInOutProps } from './FadeInOut'
import { FADE_DURATION_IN_MS, useLingering } from './useLingering'

export type { FadeInOutProps } from './FadeInOut'

/** The browser moves the opacity by itself. */
export const FadeInOut = ({ visible, unmountWhenHidden = false, style, children }: FadeInOutProps) => {
  const isThere = useLingering(visible)
  return (
    <View style={[style, styles.fade, !visible && styles.hidden]} aria-hidden={!visible}>
      {(isThere || !unmountWhenHidden) && children}
    </View>
  )
}

// These styles exist only in browsers, so the phones' types don't know them.
const styles = StyleSheet.create({
  fade: {
    transitionProperty: 'opacity, visibility',
    transitionDuration: `${FADE_DURATION_IN_MS}ms`,
  } as ViewStyle,
  hidden: { opacity: 0, visibility: 'hidden', pointerEvents: 'none' } as ViewStyle,
})
