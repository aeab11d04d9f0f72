import { useTranslation } from 'react-i18next'
import { Illustration } from '@veltra/common-components/illustration'
import { Button } from '@veltra/design/button'
import { Layout } from '@veltra/design/layout'
import { Screen } from '@veltra/design/screen'
import { Text } from '@veltra/design/text'
import { navigationService } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { useHandleCloseFlow } from '@veltra/navigation/useHandleCloseFlow'

export const WelcomeScreen = () => {
  const { t } = useTranslation()
  return (
    <Screen
      scrollable
      header={<Screen.NavBar onClose={useHandleCloseFlow()} />}
      footer={
        <Button
          text={t('Login.signInButton')}
          onPress={() => navigationService.navigate(Routes.SignIn)}
          spacingHorizontal={5}
        />
      }
    >
      <Screen.ScrollView>
        <Layout spacingHorizontal={7} gap={4}>
          <Illustration name="security" />
          <Text type="heading3" textAlign="center">
            {t('Welcome.title')}
          </Text>
          <Text type="body1" tone="neutral" textAlign="center">
            {t('Welcome.text')}
          </Text>
        </Layout>
      </Screen.ScrollView>
    </Screen>
  )
}
