import { useTranslation } from 'react-i18next'
import { IllustratedText } from '@veltra/common-components/illustration'
import { Button } from '@veltra/design/button'
import { Layout } from '@veltra/design/layout'
import { Screen } from '@veltra/design/screen'
import { Text } from '@veltra/design/text'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { contactSupport } from '../contactSupport'

/** Tells whose session the exchange has blocked why they are signed out, and who can help. */
export const SessionBlockedScreen = () => {
  const { t } = useTranslation()

  return (
    <Screen
      scrollable
      header={<Screen.NavBar onClose={useNavigation().closeFlow} />}
      footer={
        <Layout spacingHorizontal={5} gap={4}>
          <Text type="body2" tone="neutral" textAlign="center">
            {t('SessionBlocked.aboveButtonText')}
          </Text>
          <Button size="xl" text={t('SessionBlocked.contactSupport')} onPress={contactSupport} />
        </Layout>
      }
    >
      <Screen.ScrollView>
        <IllustratedText
          illustration="warning"
          title={t('SessionBlocked.title')}
          paragraphs={[t('SessionBlocked.description'), t('SessionBlocked.whatToDo')]}
        />
      </Screen.ScrollView>
    </Screen>
  )
}
