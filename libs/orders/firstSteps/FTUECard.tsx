import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { isAccountAwaitedSelector } from '@veltra/authentication/zimAuth'
import { useSelectorWhenFocused } from '@veltra/common-components/hooks/useSelectorWhenFocused'
import { Foundation } from '@veltra/design/Foundation'
import { toGradientStyle } from '@veltra/design/gradient'
import { Badge } from '@veltra/design/icons/Badge'
import type { IconComponent } from '@veltra/design/icons/core/createIconComponent'
import { Trade } from '@veltra/design/icons/Trade'
import { User } from '@veltra/design/icons/User'
import { Wallet } from '@veltra/design/icons/Wallet'
import { Warning } from '@veltra/design/icons/Warning'
import { Notification } from '@veltra/design/notification'
import { withAlpha } from '@veltra/design/palette/colorMath'
import { useScreenBackgroundColor } from '@veltra/design/screen/colors'
import { getCurrentRoute } from '@veltra/navigation/navigationService'
import { ftueStepSelector, type FtueStep } from './ftue'
import { useFTUENavigation } from './useFTUENavigation'

interface Card {
  icon: IconComponent
  /** Where the text lies that says what to do. */
  text: string
  event: string
}

const CARDS: Record<FtueStep, Card> = {
  createAccount: { icon: User, text: 'signIn', event: 'Create account' },
  activateAccount: { icon: User, text: 'activateAccount', event: 'Activate account' },
  verifyAccount: { icon: Badge, text: 'verifyAccount', event: 'Verify account' },
  resumeVerification: { icon: Badge, text: 'verifyAccount', event: 'Resume verification' },
  onboardingQuestionnaire: { icon: Warning, text: 'onboardingQuestionnaire', event: 'Questionnaire' },
  onboardingDocumentsRemediation: {
    icon: Warning,
    text: 'onboardingDocumentsRemediation',
    event: 'Onboarding documents remediation',
  },
  onboardingIdentityRemediation: {
    icon: Warning,
    text: 'onboardingIdentityRemediation',
    event: 'Onboarding identity remediation',
  },
  makeTrade: { icon: Trade, text: 'makeTrade', event: 'Make trade' },
  verificationPending: { icon: Wallet, text: 'fundAccount', event: 'Verifying identity' },
  verificationFailed: { icon: Wallet, text: 'fundAccount', event: 'Could not verify identity' },
  fundAccount: { icon: Wallet, text: 'fundAccount', event: 'Fund account' },
}

const StepCard = ({ step }: { step: FtueStep }) => {
  const { t } = useTranslation()
  const background = useScreenBackgroundColor('primary')
  const takeStep = useFTUENavigation()
  const { icon, text, event } = CARDS[step]
  const fade = toGradientStyle(`linear-gradient(${withAlpha(background, 0)}, ${withAlpha(background, 0.9)})`)

  const press = () => {
    trackEvent(`${event} - FTUE Banner`, { screenName: getCurrentRoute()?.name })
    takeStep()
  }
  return (
    <View style={[styles.card, fade]}>
      <Notification
        icon={icon}
        title={t(`ONBOARDING.FTUE.banner.${text}.title`)}
        zimHasBlurBackground
        onPress={press}
      />
    </View>
  )
}

/** Suggests the next step over the bottom of a screen, but no new account to who waits for theirs. */
export const FTUECard = () => {
  const step = useSelectorWhenFocused(ftueStepSelector)
  const isAccountAwaited = useSelectorWhenFocused(isAccountAwaitedSelector)
  return step && !isAccountAwaited && <StepCard step={step} />
}

const { spacing } = Foundation

const styles = StyleSheet.create({
  card: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    left: 0,
    paddingVertical: spacing[4],
    paddingHorizontal: spacing[3],
    pointerEvents: 'box-none',
  },
})
