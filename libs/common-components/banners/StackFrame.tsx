import type { ReactNode } from 'react'
import { Animated, Easing, useAnimatedValue, type LayoutChangeEvent, type ViewProps } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { Layout, type LayoutProps } from '@veltra/design/layout'
import { spacing } from '@veltra/design/tokens/metrics'
import { isAndroid } from '@veltra/platform/os'

/** Under a higher status bar the banners stand free by themselves, in points. */
const LOW_STATUS_BAR = 20
const MARGIN = spacing[4]

export type StackFrameProps = {
  /** Whether a banner will surely show, so that the first one doesn't push the screen down. */
  startsWithMargin: boolean
  container: ViewProps
  layout: LayoutProps
  children: ReactNode
}

/** Keeps banners clear of a low status bar, as long as there are any. */
export const StackFrame = ({ startsWithMargin, container, layout, children }: StackFrameProps) => {
  const { top } = useSafeAreaInsets()
  const margin = isAndroid && top <= LOW_STATUS_BAR ? MARGIN : 0
  const marginTop = useAnimatedValue(startsWithMargin ? margin : 0)
  const adjustMargin = ({ nativeEvent }: LayoutChangeEvent) =>
    Animated.timing(marginTop, {
      toValue: nativeEvent.layout.height > 0 ? margin : 0,
      duration: 100,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: false,
    }).start()

  return (
    <Animated.View style={{ marginTop }} {...container}>
      <Layout {...layout} onLayout={adjustMargin}>
        {children}
      </Layout>
    </Animated.View>
  )
}
