import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { isWelcomeCarouselEnabledSelector } from '@veltra/app-shared/flags/featureSelectors'
import { Button } from '@veltra/design/button'
import { Layout } from '@veltra/design/layout'
import { Screen } from '@veltra/design/screen'
import { OldWelcomeScreen } from '../welcome/OldWelcomeScreen'
import { useWelcome, type Welcome } from '../welcome/useWelcome'
import { useWelcomeTexts } from '../welcome/useWelcomeTexts'
import { WelcomeCarousel } from '../welcome/WelcomeCarousel'

const CarouselScreen = ({ isPending, createAccount, signIn, explore }: Welcome) => {
  const { t } = useTranslation()
  const texts = useWelcomeTexts(isPending)
  return (
    <Screen
      header={
        <Screen.NavBar
          headerRight={
            <Button emphasis="none" size="md" text={texts.signIn} onPress={signIn} spacingEnd={5} />
          }
        />
      }
      footer={
        <Layout gap={3} spacingHorizontal={5} spacingBottom={5}>
          <Button text={texts.createAccount} onPress={createAccount} />
          <Button emphasis="low" text={t('welcome.explore')} onPress={explore} />
        </Layout>
      }
    >
      <WelcomeCarousel />
    </Screen>
  )
}

/** The first screen of who is signed out. */
export const WelcomeScreen = () => {
  const welcome = useWelcome()
  const Form = useSelector(isWelcomeCarouselEnabledSelector) ? CarouselScreen : OldWelcomeScreen
  return <Form {...welcome} />
}
