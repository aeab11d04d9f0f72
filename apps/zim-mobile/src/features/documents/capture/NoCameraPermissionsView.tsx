import { useEffect } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet } from 'react-native'
import { recordError } from '@veltra/app-shared/recordError'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { Button } from '@veltra/design/button'
import { Camera } from '@veltra/design/icons/Camera'
import { Layout } from '@veltra/design/layout'
import { Screen } from '@veltra/design/screen'
import { Text } from '@veltra/design/text'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { openAppSettings } from '@veltra/platform/appSettings'

const TEXTS = 'CAMERA.MISSING_PERMISSION'

interface NoCameraPermissionsViewProps {
  /** There is no camera, so that allowing it wouldn't help. */
  isMissing?: boolean
}

/** Stands in place of the camera while the user doesn't let the app use it, or has none. */
export const NoCameraPermissionsView = ({ isMissing = false }: NoCameraPermissionsViewProps) => {
  const { t } = useTranslation()
  const { goBack } = useNavigation()
  const reason = isMissing ? 'CAMERA.NOT_FOUND' : TEXTS
  const text = isMissing || openAppSettings ? 'TEXT' : 'BROWSER_TEXT'
  useEffect(() => trackEvent('Onboarding - Enable camera access: Cancel'), [])

  const openSettings = () => {
    trackEvent('Onboarding - No camera permissions view - Open settings button: Tap')
    openAppSettings?.().catch(recordError)
  }
  return (
    <Screen
      scrollable
      footer={
        <Layout gap={3} spacingHorizontal={5}>
          {openAppSettings && <Button text={t(`${TEXTS}.SETTINGS`)} onPress={openSettings} />}
          <Button text={t(`${TEXTS}.DENY`)} emphasis="medium" onPress={goBack} />
        </Layout>
      }
    >
      <Screen.ScrollView bounces={false} contentContainerStyle={styles.content}>
        <Layout align="center" gap={4} spacingHorizontal={5}>
          <Camera size="xl" tone="primary" />
          <Text type="heading3" textAlign="center">
            {t(`${reason}.TITLE`)}
          </Text>
          <Text tone="neutral" textAlign="center">
            {t(`${reason}.${text}`)}
          </Text>
        </Layout>
      </Screen.ScrollView>
    </Screen>
  )
}

const styles = StyleSheet.create({ content: { flexGrow: 1, justifyContent: 'center' } })
