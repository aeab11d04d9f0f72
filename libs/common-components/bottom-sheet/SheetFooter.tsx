import type { ReactNode } from 'react'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { Layout } from '@veltra/design/layout'
import { spacing } from '@veltra/design/tokens/metrics'
import { isAndroid } from '@veltra/platform/os'
import { useBottomSheetBackgroundColor } from '../floating-panel/useBottomSheetBackgroundColor'
import { GradientContainer } from './GradientContainer'

const GRADIENT_HEIGHT = 100

/** Stays below the content, which fades out towards it. */
export const SheetFooter = ({ children }: { children: ReactNode }) => {
  const backgroundColor = useBottomSheetBackgroundColor()
  const { bottom } = useSafeAreaInsets()
  return (
    <Layout style={isAndroid && { backgroundColor }}>
      <GradientContainer absolute color={backgroundColor} height={GRADIENT_HEIGHT} />
      <Layout spacingTop={6} spacingHorizontal={6} style={{ marginBottom: spacing[6] + bottom }}>
        {children}
      </Layout>
    </Layout>
  )
}
