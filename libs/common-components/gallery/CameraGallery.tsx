/*
 * Shows the camera overlay over a painted background, then over the live camera, and a QR code to
 * scan. The still overlays need neither permission nor hardware, so they also work where there is
 * no camera. The live one starts behind a button, asks for permission, and puts what it reads into
 * the title of its overlay.
 */
import { useState, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Button } from '@veltra/design/button'
import { Foundation } from '@veltra/design/Foundation'
import { Specimens } from '@veltra/design/gallery/Specimens'
import { toGradientStyle } from '@veltra/design/gradient'
import { Text } from '@veltra/design/text'
import { ThemeProvider } from '@veltra/design/theme'
import { Camera, useCameraPermission } from '@veltra/platform/camera'
import { CameraOverlay, type CameraOverlayProps } from '../camera-overlay'
import { QRCode } from '../qr-code'

const { color, borderRadius, spacing } = Foundation

/**
 * Stands in for the camera picture, so that the cut-out and the shade of an overlay can be told
 * apart.
 */
const SCENERY = toGradientStyle(`linear-gradient(${color.green[300]}, ${color.yellow[200]})`)
const ADDRESS = 'bitcoin:bc1qar0srrr7xfkvy5l643lydnw9re59gtzzwf5mdq'

const press = () => undefined

/**
 * One entry for each variant, in the order that the title of the specimens names them.
 */
const OVERLAYS: CameraOverlayProps[] = [
  { scanAreaType: 'document', onFooterButtonPress: press },
  { scanAreaType: 'id', footerButton: 'Upload', onFooterButtonPress: press },
  { scanAreaType: 'qr', isLoading: true },
  { borderWidth: 1, scanAreaMargin: 24, showFooterButton: false },
]

/**
 * A frame of fixed size, since the backgrounds and the camera fill their parent absolutely.
 */
const Phone = ({ children }: { children: ReactNode }) => <View style={styles.phone}>{children}</View>

/** What stands on the overlay is light in both themes. */
const Title = ({ text }: { text: string }) => (
  <ThemeProvider theme="dark">
    <Text textAlign="center" spacingTop={5}>
      {text}
    </Text>
  </ThemeProvider>
)

/**
 * Goes from button to camera once it was opened and permission is there. A permission given
 * earlier doesn't start the camera without a press.
 */
const Scanner = () => {
  const [permission, request] = useCameraPermission()
  const [isOpen, setIsOpen] = useState(false)
  const [code, setCode] = useState('Hold a code into the frame')
  // The permission can still be unknown on the first renders; that counts as not granted.
  if (!isOpen || !permission?.granted) {
    // Opening is noted before the answer is in. If permission is refused the button stays, and
    // another press asks again.
    const open = () => {
      setIsOpen(true)
      void request()
    }
    return <Button text="Open the camera" size="sm" onPress={open} />
  }
  return (
    <Phone>
      <Camera style={StyleSheet.absoluteFill} onScan={({ data }) => setCode(data)} />
      <CameraOverlay scanAreaType="qr" header={<Title text={code} />} />
    </Phone>
  )
}

export const CameraGallery = () => (
  <>
    <Specimens title="document, id, code, thin frame">
      {OVERLAYS.map((props, index) => (
        <Phone key={index}>
          <View style={[StyleSheet.absoluteFill, SCENERY]} />
          <CameraOverlay
            {...props}
            header={<Title text="Front of your document" />}
            footer={<Title text="All four corners have to show." />}
          />
        </Phone>
      ))}
    </Specimens>
    <Specimens title="live">
      <Scanner />
    </Specimens>
    <Specimens title="QR code">
      <QRCode value={ADDRESS} size={200} />
    </Specimens>
  </>
)

/**
 * Clipping makes the absolutely filled layers follow the rounded corners.
 */
const styles = StyleSheet.create({
  phone: {
    width: 320,
    height: 560,
    marginBottom: spacing[5],
    borderRadius: borderRadius[8],
    overflow: 'hidden',
  },
})
