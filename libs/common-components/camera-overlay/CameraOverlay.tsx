import type { ReactNode } from 'react'
import { Image, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { Foundation } from '@veltra/design/Foundation'
import { CameraFooter, type CameraFooterProps } from './CameraFooter'
import { ScanArea, type ScanAreaProps } from './ScanArea'

const { color, spacing } = Foundation

export type CameraOverlayProps = Omit<ScanAreaProps, 'isComplete'> &
  CameraFooterProps & {
    header?: ReactNode
    footer?: ReactNode
    style?: StyleProp<ViewStyle>
    footerStyle?: StyleProp<ViewStyle>
    /** The photo that was taken. It covers the live picture. */
    imageUri?: string
    /** Shows all of the photo, in place of as much as the camera would show. */
    isWholeImage?: boolean
    overlayColor?: string
    /** Width of the dimmed strips beside the scan area. */
    scanAreaMargin?: number
    hasTopInset?: boolean
    scanAreaType?: 'document' | 'id' | 'qr'
  }

const SCAN_AREAS = {
  document: { isComplete: false, widerMargin: 0, isFlat: false },
  id: { isComplete: false, widerMargin: 0, isFlat: true },
  qr: { isComplete: true, widerMargin: 50, isFlat: true },
}

/** Lies over the camera's picture and dims all of it but the scan area. */
export const CameraOverlay = ({
  header,
  footer,
  style,
  footerStyle,
  imageUri,
  isWholeImage = false,
  footerButton,
  onFooterButtonPress,
  isLoading,
  footerLeftItem,
  footerRightItem,
  showFooterButton,
  overlayColor = color.black['opacity-56'],
  scanAreaMargin = spacing[5],
  hasTopInset = true,
  scanAreaType = 'document',
  ...scanArea
}: CameraOverlayProps) => {
  const insets = useSafeAreaInsets()
  const { isComplete, widerMargin, isFlat } = SCAN_AREAS[scanAreaType]
  const dimmed = { backgroundColor: overlayColor }
  const strip = <View style={[dimmed, { width: scanAreaMargin + widerMargin }]} />
  return (
    <View style={[styles.fill, style]}>
      {!!imageUri && (
        <Image
          source={{ uri: imageUri }}
          resizeMode={isWholeImage ? 'contain' : 'cover'}
          style={StyleSheet.absoluteFill}
        />
      )}
      <View
        style={[styles.header, dimmed, { paddingTop: hasTopInset ? insets.top : 0 }, isFlat && styles.fill]}
      >
        {header}
      </View>
      <View style={[styles.scanRow, isFlat ? styles.flat : styles.fill]}>
        {strip}
        <ScanArea {...scanArea} isComplete={!!imageUri || isComplete} />
        {strip}
      </View>
      <View
        style={[
          styles.footer,
          dimmed,
          { paddingBottom: Math.max(insets.bottom, 10) },
          isFlat && styles.highFooter,
          footerStyle,
        ]}
      >
        {footer}
        <CameraFooter
          footerButton={footerButton}
          onFooterButtonPress={onFooterButtonPress}
          isLoading={isLoading}
          footerLeftItem={footerLeftItem}
          footerRightItem={footerRightItem}
          showFooterButton={showFooterButton}
        />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  header: { paddingBottom: spacing[5] },
  scanRow: { flexDirection: 'row' },
  flat: { height: 260 },
  footer: { paddingTop: spacing[5] },
  highFooter: { flex: 2, justifyContent: 'flex-end' },
})
