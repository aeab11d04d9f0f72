import { CameraView, type BarcodeScanningResult } from 'expo-camera'
import { useImperativeHandle, useRef, type Ref } from 'react'
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { isAndroid } from './os'

export { useCameraPermission, type CameraPermission } from './cameraPermission'

/** Whether the camera can light what it sees. */
export const hasFlash = true

export type Picture = { uri: string; width: number; height: number }

export type CameraHandle = {
  /** The quality goes from 0 to 1. Nothing while the camera isn't ready. */
  takePicture: (quality: number) => Promise<Picture | undefined>
  pause: () => void
  resume: () => void
}

export type CameraProps = {
  ref?: Ref<CameraHandle>
  facing?: 'front' | 'back'
  flashMode?: 'off' | 'on' | 'auto'
  /** Given, the camera looks for QR codes, and reports the same one as long as it sees it. */
  onScan?: (result: Pick<BarcodeScanningResult, 'data'>) => void
  style?: StyleProp<ViewStyle>
}

const ONLY_QR_CODES = { barcodeTypes: ['qr' as const] }

/** What the camera sees. It is to be shown only once the user has allowed it. */
export const Camera = ({ ref, facing = 'back', flashMode = 'off', onScan, style }: CameraProps) => {
  const camera = useRef<CameraView>(null)
  useImperativeHandle(ref, () => ({
    takePicture: async quality => camera.current?.takePictureAsync({ quality }),
    pause: () => void camera.current?.pausePreview(),
    resume: () => void camera.current?.resumePreview(),
  }))
  return (
    <View style={[styles.frame, style]}>
      <CameraView
        ref={camera}
        facing={facing}
        flash={flashMode}
        ratio="4:3"
        barcodeScannerSettings={onScan && ONLY_QR_CODES}
        onBarcodeScanned={onScan}
        style={isAndroid ? styles.picture : styles.fill}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  frame: { overflow: 'hidden', justifyContent: 'center' },
  fill: { flex: 1 },
  // Android stretches the picture to the size of its view.
  picture: { height: '100%', aspectRatio: 0.75, alignSelf: 'center' },
})
