import { use, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { LiveView } from '@veltra/platform/liveView'
import { toGradientStyle } from '../gradient'
import { spacing } from '../tokens/metrics'
import { useZimBackgroundColor } from './colors'
import { ScreenScrollableContext } from './ScreenContext'

/** The stretch over which the content fades out above the footer. */
const FADE_HEIGHT = spacing[6]

/** Between the footer and what lies below it. */
const MARGIN = spacing[5]

/** Lies over the end of a scrolling content, and above the keyboard while that is open. */
export const Footer = ({ isModal, children }: { isModal?: boolean; children?: ReactNode }) => {
  const backgroundColor = useZimBackgroundColor(isModal)
  const { bottom } = useSafeAreaInsets()
  const scrollable = use(ScreenScrollableContext)

  // The keyboard covers the safe area, of which only a margin has to stay in sight.
  const hidden = Math.max(0, bottom - MARGIN)
  const moveWithKeyboard = (keyboardHeight: number) => {
    'worklet'
    return { translateY: Math.min(0, keyboardHeight + hidden) }
  }

  return (
    <LiveView
      value={scrollable?.animatedKeyboardHeight}
      toStyle={moveWithKeyboard}
      onLayout={scrollable?.onFooterLayout}
      style={styles.footer}
    >
      <View
        style={[styles.fade, toGradientStyle(`linear-gradient(${backgroundColor}00, ${backgroundColor})`)]}
      />
      <View style={{ backgroundColor, paddingBottom: Math.max(bottom, MARGIN) }}>{children}</View>
    </LiveView>
  )
}

const styles = StyleSheet.create({
  footer: { position: 'absolute', left: 0, right: 0, bottom: 0, pointerEvents: 'box-none' },
  fade: { height: FADE_HEIGHT, pointerEvents: 'none' },
})
