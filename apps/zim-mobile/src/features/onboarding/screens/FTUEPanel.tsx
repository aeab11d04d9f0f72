import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { BottomSheet, useBottomSheetRef } from '@veltra/common-components/bottom-sheet'
import { Button } from '@veltra/design/button'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { navigationService } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { ftueStepSelector, type FtueStep } from '@veltra/orders/firstSteps/ftue'

interface Choice {
  event: string
  open: () => void
}

const signIn: Choice = {
  event: 'Sign in - FTUE Panel',
  open: () => navigationService.navigate(Routes.Login, { screen: Routes.AuthUsernamePasswordSignIn }),
}

/** What each step offers; another way out may stand below it. */
const STEPS: Partial<Record<FtueStep, [first: Choice, second?: Choice]>> = {
  createAccount: [
    {
      event: 'Create account - FTUE Panel',
      open: () => navigationService.navigate(Routes.OnboardingSignUp, { screen: 'OnboardingEmail' }),
    },
    signIn,
  ],
  activateAccount: [
    {
      event: 'Activate account - FTUE Panel',
      open: () => navigationService.navigate(Routes.OnboardingSignUp, { screen: 'OnboardingVerifyEmail' }),
    },
  ],
}

/** Says what the user has to do before the first trade. */
export const FTUEPanel = () => {
  const { t } = useTranslation()
  const sheet = useBottomSheetRef()
  const step = useSelector(ftueStepSelector)
  const choices = step && STEPS[step]
  if (!choices) return null

  const say = (key: string) => t(`ONBOARDING.FTUE.panel.${step}.${key}`)
  const take = async ({ event, open }: Choice) => {
    await sheet.current?.dismiss()
    trackEvent(event)
    open()
  }
  const [first, second] = choices
  return (
    <BottomSheet
      ref={sheet}
      title={say('title')}
      footer={
        <Layout gap={3}>
          <Button text={say('buttonCTA')} onPress={() => take(first)} />
          {second && <Button text={say('buttonCancel')} emphasis="medium" onPress={() => take(second)} />}
        </Layout>
      }
    >
      <Text type="body1" tone="neutral" textAlign="center" spacingHorizontal={5}>
        {say('subtitle')}
      </Text>
    </BottomSheet>
  )
}
