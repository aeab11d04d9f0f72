import { useTranslation } from 'react-i18next'
import { StyleSheet } from 'react-native'
import { Illustration } from '@veltra/common-components/illustration'
import { Button } from '@veltra/design/button'
import { Layout } from '@veltra/design/layout'
import { Screen } from '@veltra/design/screen'
import { Text } from '@veltra/design/text'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { config } from '@veltra/onboarding/configuration'

const TEXTS = 'ONBOARDING.UPLOAD_DOCUMENTS_SUCCESS'

/** Thanks for the last document. The review takes its time, and the user goes on meanwhile. */
export const AccountUploadingDocumentsSuccess = () => {
  const { t } = useTranslation()
  const { navigate } = useNavigation()
  return (
    <Screen
      scrollable
      hasSafeArea
      footer={
        <Button
          spacingHorizontal={5}
          text={t(`${TEXTS}.DONE_BUTTON`)}
          onPress={() => navigate(config.homeScreen)}
        />
      }
    >
      <Screen.ScrollView bounces={false} contentContainerStyle={styles.content}>
        <Layout align="center" gap={5} spacingHorizontal={5} role="status">
          <Illustration name="spotCoin" />
          <Text type="heading3" textAlign="center">
            {t(`${TEXTS}.THANK_YOU`)}
          </Text>
          <Text tone="neutral" textAlign="center">
            {t(`${TEXTS}.INFO`)}
          </Text>
        </Layout>
      </Screen.ScrollView>
    </Screen>
  )
}

const styles = StyleSheet.create({ content: { flexGrow: 1, justifyContent: 'center' } })
