import { View } from 'react-native'
import { Layout } from '@veltra/design/layout'
import type { StackFrameProps } from './StackFrame'

/** Browsers have no status bar. */
export const StackFrame = ({ container, layout, children }: StackFrameProps) => (
  <View {...container}>
    <Layout {...layout}>{children}</Layout>
  </View>
)
