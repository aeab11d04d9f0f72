import type { ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { CameraButton } from '@veltra/common-components/camera-overlay'
import { Button } from '@veltra/design/button'
import { Foundation } from '@veltra/design/Foundation'
import { Layout } from '@veltra/design/layout'
import { LoadingSpinner } from '@veltra/design/loading'
import { ThemeProvider } from '@veltra/design/theme'
import { triggerHaptic } from '@veltra/platform/haptics'

export interface CaptureFooterProps {
  hasPhoto: boolean
  isLoading: boolean
  /** Another side is still to be shown. */
  hasMoreSides: boolean
  isGalleryUpload: boolean
  onUpload: () => void
  onRetake: () => void
  onTakePhoto: () => void
  /** Beside the shutter. */
  leftItem?: ReactNode
  rightItem?: ReactNode
}

const TEXTS = 'ONBOARDING.UPLOAD_DOCUMENT'

const Review = ({ isLoading, hasMoreSides, isGalleryUpload, onUpload, onRetake }: CaptureFooterProps) => {
  const { t } = useTranslation()
  return (
    <Layout gap={3}>
      <Button
        text={t(`${TEXTS}.${hasMoreSides ? 'NEXT' : 'UPLOAD'}`)}
        disabled={isLoading}
        onPress={onUpload}
      />
      <Button
        emphasis="medium"
        text={t(`${TEXTS}.RETAKE${isGalleryUpload ? '_GALLERY' : ''}`)}
        disabled={isLoading}
        onPress={onRetake}
      />
    </Layout>
  )
}

const Shutter = ({ isLoading, onTakePhoto, leftItem, rightItem }: CaptureFooterProps) => {
  const press = () => {
    triggerHaptic(['impactLight', 'confirm'])
    onTakePhoto()
  }
  return (
    <View style={styles.row}>
      <View style={styles.side}>{leftItem}</View>
      {isLoading ? <LoadingSpinner isLarge /> : <CameraButton isSlim onPress={press} />}
      <View style={styles.side}>{rightItem}</View>
    </View>
  )
}

/** The shutter, or what to do with the picture that was taken. */
export const CaptureFooter = (props: CaptureFooterProps) => (
  // The overlay is dark in both themes.
  <ThemeProvider theme="dark">
    <View style={styles.footer}>{props.hasPhoto ? <Review {...props} /> : <Shutter {...props} />}</View>
  </ThemeProvider>
)

const { spacing } = Foundation

const styles = StyleSheet.create({
  footer: { minHeight: 156, justifyContent: 'center', paddingHorizontal: spacing[5] },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  side: { width: 44, alignItems: 'center' },
})
