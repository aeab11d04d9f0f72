/*
 * Puts a margin above the banners when their measured height is more than zero and the window has
 * no inset at the top. The margin sits on the outer view, so changing it doesn't alter the height
 * that is measured inside.
 */
import { useRef } from 'react'
import { View, type LayoutChangeEvent } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { Layout } from '@veltra/design/layout'
import { spacing } from '@veltra/design/tokens/metrics'
import type { StackFrameProps } from './StackFrame'

/** Keeps banners clear of the window's edge, as long as there are any. */
export const StackFrame = ({ container, layout, children }: StackFrameProps) => {
  const isAtEdge = useSafeAreaInsets().top === 0
  const frame = useRef<View>(null)
  const adjustMargin = ({ nativeEvent }: LayoutChangeEvent) => {
    // On the web the ref holds the DOM element, and writing to its style spares a render. An empty
    // string takes the margin away again.
    const { style } = frame.current as unknown as HTMLElement
    style.marginTop = isAtEdge && nativeEvent.layout.height > 0 ? `${spacing[3]}px` : ''
  }
  return (
    <View ref={frame} {...container}>
      <Layout {...layout} onLayout={adjustMargin}>
        {children}
      </Layout>
    </View>
  )
}
