import type { ReactNode } from 'react'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { BOTTOM_SHEET_SPACING, GradientContainer } from '@veltra/common-components/bottom-sheet'
import { useBottomSheetBackgroundColor } from '@veltra/common-components/floating-panel/useBottomSheetBackgroundColor'
import { useKeyboardHeight } from '@veltra/common-components/KeyboardHeight'
import { Layout } from '@veltra/design/layout'
import { isAndroid } from '@veltra/platform/os'
import Animated, { useAnimatedStyle, withTiming } from 'react-native-reanimated'

const GAP = 16
const FADE_HEIGHT = 52
const MOTION = { duration: 150 }

/** Holds the button of an order form below the scrolling fields, which fade out towards it. */
export const Footer = ({ children }: { children: ReactNode }) => {
  const color = useBottomSheetBackgroundColor()
  const { bottom } = useSafeAreaInsets()
  const isKeyboardOpen = useKeyboardHeight() > 0
  // The keyboard covers the edge of the screen that the inset stands for.
  const gap = isKeyboardOpen ? GAP : bottom + GAP
  const style = useAnimatedStyle(() => ({ marginBottom: withTiming(gap, MOTION) }))
  return (
    <Layout style={isAndroid && { backgroundColor: color }}>
      <GradientContainer absolute color={color} height={FADE_HEIGHT + bottom + GAP} />
      <Animated.View style={style}>
        <Layout spacingHorizontal={BOTTOM_SHEET_SPACING} style={{ marginTop: isAndroid ? 8 : 0 }}>
          {children}
        </Layout>
      </Animated.View>
    </Layout>
  )
}
