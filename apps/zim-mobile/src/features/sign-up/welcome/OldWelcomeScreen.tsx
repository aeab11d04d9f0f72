import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { forceAccountCreationExperimentSelector } from '@veltra/app-shared/flags/featureSelectors'
import { FadeInOut } from '@veltra/common-components/fade-in-out'
import { IllustratedText } from '@veltra/common-components/illustration'
import { Button } from '@veltra/design/button'
import { Layout } from '@veltra/design/layout'
import { Screen } from '@veltra/design/screen'
import type { Welcome } from './useWelcome'
import { useWelcomeTexts } from './useWelcomeTexts'

const WITH_EXPLORE = ['CONTROL', 'NOT_IN_EXPERIMENT']

/** One picture in place of the carousel. An experiment decides how easily visitors get past it. */
export const OldWelcomeScreen = ({ isPending, createAccount, signIn, explore }: Welcome) => {
  const { t } = useTranslation()
  const texts = useWelcomeTexts(isPending)
  const variant = useSelector(forceAccountCreationExperimentSelector)
  return (
    <Screen
      scrollable
      header={<Screen.NavBar onClose={variant === 'A' ? explore : undefined} />}
      footer={
        <Layout gap={3} spacingHorizontal={5}>
          <Button text={texts.createAccount} onPress={createAccount} />
          <Button emphasis="medium" text={texts.signIn} onPress={signIn} />
          <FadeInOut visible={WITH_EXPLORE.includes(variant)} unmountWhenHidden>
            <Button emphasis="low" text={t('welcome.explore')} onPress={explore} />
          </FadeInOut>
        </Layout>
      }
    >
      <Screen.ScrollView>
        <IllustratedText
          illustration="veltraLoader"
          title={t('welcome.title')}
          titleType="heading3"
          paragraphs={[t('welcome.subtitle')]}
        />
      </Screen.ScrollView>
    </Screen>
  )
}
