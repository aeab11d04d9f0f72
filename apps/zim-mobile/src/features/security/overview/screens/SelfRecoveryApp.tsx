import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { config } from '@veltra/app-shared/config'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import { Illustration } from '@veltra/common-components/illustration'
import { Button } from '@veltra/design/button'
import { CircleIconText } from '@veltra/design/circle-icon'
import { Layout } from '@veltra/design/layout'
import { Screen } from '@veltra/design/screen'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { Advice } from '../../components/Advice'
import { HelpLink } from '../../components/HelpLink'

const STEPS = [1, 2, 3, 4]

/** Why the codes of an authenticator app may not work, step by step. */
export const SelfRecoveryApp = () => {
  const { t } = useTranslation()
  const { navigate, goBack } = useNavigation()
  const isAuthenticated = useSelector(isAuthenticatedSelector)
  const signIn = () => navigate(Routes.Login, { screen: Routes.Welcome, params: {} })
  return (
    <Screen
      scrollable
      header={<Screen.NavBar onBack={goBack} />}
      footer={
        <Layout spacingHorizontal={5}>
          <Button text={t('Shared.gotIt')} onPress={isAuthenticated ? goBack : signIn} />
        </Layout>
      }
    >
      <Screen.ScrollView>
        <Layout spacingHorizontal={5} spacingBottom={5} gap={6}>
          <Illustration name="tfa" />
          {STEPS.map(step => (
            <Advice
              key={step}
              left={<CircleIconText spacingTop={2} text={String(step)} />}
              title={t(`Security.selfRecovery.app.step${step}Title`)}
              text={t(`Security.selfRecovery.app.step${step}Description`)}
            >
              {step === STEPS.length && (
                <Layout spacingTop={6}>
                  <HelpLink
                    text={t('Shared.learnMore')}
                    articleId={config.VELTRA_SUPPORT_AUTHENTICATOR_APP_ARTICLE_ID}
                  />
                </Layout>
              )}
            </Advice>
          ))}
        </Layout>
      </Screen.ScrollView>
    </Screen>
  )
}
