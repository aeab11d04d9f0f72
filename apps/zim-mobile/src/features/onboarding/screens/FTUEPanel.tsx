import { useEffect } from 'react'
import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { isAccountAwaitedSelector } from '@veltra/authentication/zimAuth'
import { useBottomSheetRef } from '@veltra/common-components/bottom-sheet'
import { useSelectorWhenFocused } from '@veltra/common-components/hooks/useSelectorWhenFocused'
import { isPlaidAvailableInUserCountrySelector } from '@veltra/funding/linkedAccounts'
import { Routes } from '@veltra/navigation/Routes'
import { useLeaveScreen } from '@veltra/navigation/useLeaveScreen'
import { AbandonPanel } from '@veltra/onboarding/frame/AbandonPanel'
import { ftueStepSelector, type FtueStep } from '@veltra/orders/firstSteps/ftue'
import { useFTUENavigation } from '@veltra/orders/firstSteps/useFTUENavigation'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'

interface Offer {
  /** Of the button that takes the step. */
  event: string
  /** Another button, which closes the panel, and may lead to the sign-in. */
  second?: { event?: string; isSignIn?: true }
}

const signIn = { event: 'Sign in - FTUE Panel', isSignIn: true } as const

/** Other steps need no explanation before they are taken. */
const OFFERS: Partial<Record<FtueStep, Offer>> = {
  createAccount: { event: 'Create account', second: signIn },
  activateAccount: { event: 'Activate account' },
  verifyAccount: { event: 'Begin verification', second: { event: 'Verify later - FTUE Panel' } },
  resumeVerification: { event: 'Continue verification', second: {} },
  verificationPending: { event: 'Check verification status' },
  verificationFailed: { event: 'Resubmit documents' },
  fundAccount: { event: 'Add funds' },
}

/** Says what the user has to do before the first trade. */
export const FTUEPanel = () => {
  const { t } = useTranslation()
  const sheet = useBottomSheetRef()
  const takeStep = useFTUENavigation()
  const step = useSelectorWhenFocused(ftueStepSelector)
  const hasBank = useSelector(isPlaidAvailableInUserCountrySelector)
  const isAccountAwaited = useSelectorWhenFocused(isAccountAwaitedSelector)
  const offer = step && OFFERS[step]
  const leave = useEffectEvent(useLeaveScreen())
  useEffect(() => {
    // The money has arrived, or the verification is over. Empty, the panel would lie unseen over the app and take every press.
    if (!offer) leave()
  }, [offer])
  if (!offer) return null

  const { event, second } = offer
  const say = (key: string) => t(`ONBOARDING.FTUE.panel.${step}.${key}`)
  if (isAccountAwaited) {
    return (
      <AbandonPanel
        bottomSheetRef={sheet}
        title={say('title')}
        subtitle={t('Shared.accountAwaited')}
        callToActionTitle={t('Shared.gotIt')}
      />
    )
  }
  const subtitle = step === 'fundAccount' ? `subtitle.${hasBank ? 'plaid' : 'nonPlaid'}` : 'subtitle'
  const accept = () => {
    trackEvent(`${event} - FTUE Panel`)
    sheet.current?.leadOn(takeStep)
  }
  const decline = () => {
    if (second?.event) trackEvent(second.event)
    if (second?.isSignIn) {
      sheet.current?.leadTo(Routes.Login, { screen: Routes.AuthUsernamePasswordSignIn })
    } else void sheet.current?.dismiss()
  }
  return (
    <AbandonPanel
      bottomSheetRef={sheet}
      title={say('title')}
      subtitle={say(subtitle)}
      callToActionTitle={say('buttonCTA')}
      onCallToAction={accept}
      cancelTitle={second && say('buttonCancel')}
      onCancel={decline}
      cancelButtonTone="primary"
    />
  )
}
