import { StyleSheet, View } from 'react-native'
import type { DocumentsRecord } from '@veltra/api/operations/documents'
import { FadeInOut } from '@veltra/common-components/fade-in-out'
import { Foundation } from '@veltra/design/Foundation'
import { Camera } from '@veltra/platform/camera'
import { FullScreenProgressIndicator } from './FullScreenProgressIndicator'
import { OnboardingCameraOverlay } from './OnboardingCameraOverlay'
import { useCapture } from './useCapture'

/** The app's own camera for documents. */
export const CaptureView = ({ documents }: { documents: DocumentsRecord }) => {
  const { camera, uploadProgress, overlay } = useCapture(documents)
  return (
    <View style={styles.screen}>
      {camera && <Camera {...camera} style={StyleSheet.absoluteFill} />}
      <OnboardingCameraOverlay {...overlay} />
      <FadeInOut visible={overlay.isUploading} unmountWhenHidden style={StyleSheet.absoluteFill}>
        <FullScreenProgressIndicator progress={uploadProgress} />
      </FadeInOut>
    </View>
  )
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: Foundation.color.black.pure } })
