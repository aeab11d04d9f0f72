import { StyleSheet, View, type ViewStyle } from 'react-native'
import type { FadeInOutProps } from './FadeInOut'
import { useLingering } from './useLingering'

export type { FadeInOutProps } from './FadeInOut'

/** The browser moves the opacity by itself. */
export const FadeInOut = ({
  visible,
  duration = 150,
  unmountWhenHidden = false,
  style,
  children,
}: FadeInOutProps) => {
  const isThere = useLingering(visible, duration)
  return (
    <View
      style={[
        style,
        styles.fade,
        { transitionDuration: `${duration}ms` } as ViewStyle,
        !visible && styles.hidden,
      ]}
      aria-hidden={!visible}
    >
      {(isThere || !unmountWhenHidden) && children}
    </View>
  )
}

// These styles exist only in browsers, so the phones' types don't know them.
const styles = StyleSheet.create({
  fade: { transitionProperty: 'opacity, visibility' } as ViewStyle,
  hidden: { opacity: 0, visibility: 'hidden', pointerEvents: 'none' } as ViewStyle,
})
