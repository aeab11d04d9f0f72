import { useTranslation } from 'react-i18next'
import { useDispatch } from 'react-redux'
import { Illustration } from '@veltra/common-components/illustration'
import { Button } from '@veltra/design/button'
import { Layout } from '@veltra/design/layout'
import { Screen } from '@veltra/design/screen'
import { Text } from '@veltra/design/text'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { openZendesk } from '@veltra/support/chat/actions'

/** Introduces the chat, which then opens over the screen that asked for it. */
export const InAppSupportWelcome = () => {
  const { t } = useTranslation()
  const dispatch = useDispatch()
  const { goBack, leadOn } = useNavigation()
  const start = () => leadOn(() => dispatch(openZendesk()))
  return (
    <Screen
      scrollable
      header={<Screen.NavBar onClose={goBack} />}
      footer={<Button spacingHorizontal={6} text={t('Support.welcomeScreen.button')} onPress={start} />}
    >
      <Screen.ScrollView>
        <Layout spacingHorizontal={6} gap={4}>
          <Illustration name="spotCoin" />
          <Text type="heading3" textAlign="center" accessibilityRole="header">
            {t('Support.welcomeScreen.title')}
          </Text>
          <Text type="body1" tone="neutral" textAlign="center">
            {t('Support.welcomeScreen.body')}
          </Text>
        </Layout>
      </Screen.ScrollView>
    </Screen>
  )
}
