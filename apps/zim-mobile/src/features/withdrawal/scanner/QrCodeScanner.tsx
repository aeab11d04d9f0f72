import { memo } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { Button } from '@veltra/design/button'
import { Foundation } from '@veltra/design/Foundation'
import { Camera as CameraIcon } from '@veltra/design/icons/Camera'
import { Layout } from '@veltra/design/layout'
import { LoadingSpinner } from '@veltra/design/loading'
import { Screen } from '@veltra/design/screen'
import { Text } from '@veltra/design/text'
import { openAppSettings } from '@veltra/platform/appSettings'
import { Camera } from '@veltra/platform/camera'
import { useCameraAccess } from '@veltra/platform/useCameraAccess'
import { ScannerNavBar, type ScannerNavBarProps } from './ScannerNavBar'

interface QrCodeScannerProps extends ScannerNavBarProps {
  /** False while the screen is still opening: neither the camera nor the question for it may come before. */
  showCamera?: boolean
  onScan: (result: { data: string }) => void
}

const ScanFrame = () => {
  const { width } = useWindowDimensions()
  const side = Math.min(width, MAX_WIDTH) - FRAME_MARGINS
  return <View style={[styles.frame, { width: side, height: side }]} />
}

/** What the back camera sees, for codes that are read anywhere in it. */
export const QrCodeScanner = memo(({ showCamera = true, onScan, ...bar }: QrCodeScannerProps) => {
  const { t } = useTranslation()
  const { permission, request } = useCameraAccess(showCamera)

  if (permission?.granted) {
    return (
      <View style={styles.screen}>
        {showCamera && <Camera style={StyleSheet.absoluteFill} onScan={onScan} />}
        <ScannerNavBar {...bar} />
        <ScanFrame />
      </View>
    )
  }
  const canAsk = permission?.canAskAgain === true
  const action = canAsk ? () => void request() : openAppSettings && (() => void openAppSettings?.())
  const getReason = () => {
    if (permission?.isMissing) return 'QrScanner.pasteInstead'
    return action ? 'QrScanner.unauthorizedDescription' : 'QrScanner.blockedByBrowser'
  }
  return (
    <Screen
      header={<Screen.NavBar title={bar.title} subtitle={bar.subtitle} onClose={bar.onClose} />}
      footer={
        permission &&
        action && (
          <Button
            spacingHorizontal={5}
            text={t(canAsk ? 'QrScanner.allowCameraPermission' : 'QrScanner.goToSettings')}
            onPress={action}
          />
        )
      }
    >
      <Layout flex align="center" justify="center" gap={5} spacingHorizontal={7}>
        {permission ? (
          <>
            <CameraIcon size="xl" />
            <Text type="heading4" textAlign="center" accessibilityRole="header">
              {t(permission.isMissing ? 'CAMERA.NOT_FOUND.TITLE' : 'QrScanner.enableCamera')}
            </Text>
            <Text tone="neutral" textAlign="center">
              {t(getReason())}
            </Text>
          </>
        ) : (
          <LoadingSpinner />
        )}
      </Layout>
    </Screen>
  )
})
QrCodeScanner.displayName = 'QrCodeScanner'

const { color } = Foundation

/** Browsers can be wider than the app in them. */
const MAX_WIDTH = 430
const FRAME_MARGINS = 120

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: color.black.pure },
  frame: {
    alignSelf: 'center',
    marginTop: 150,
    borderWidth: 3,
    borderRadius: 24,
    borderColor: color.white.pure,
    pointerEvents: 'none',
  },
})
