import { useEffect, useRef } from 'react'
import { useSelector, useStore } from 'react-redux'
import type { RootState } from '@veltra/framework/state'
import { goInTurn } from '@veltra/navigation/goInSteps'
import { navigationService, navigatorRef } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { useLeaveScreen } from '@veltra/navigation/useLeaveScreen'
import { useVerificationNavigation } from '@veltra/onboarding/useVerificationNavigation'
import {
  isExpressTierPendingAndEnabledSelector,
  verificationStatusSelector,
  type VerificationStatus,
} from '@veltra/onboarding/verification'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'

const showReview = () => navigationService.navigate(Routes.AccountVerifyingPanel)
const showWaiting = () =>
  navigationService.navigate(Routes.Onboarding, { screen: 'OnboardingExpressVerifying' })

const OPEN: Partial<Record<VerificationStatus, () => void>> = {
  verified: () => navigationService.navigate(Routes.MarketsNavigation),
  pending: showReview,
  failed: showReview,
}

/** Leads on from the screen around as soon as it is known how the verification stands, and takes that screen away. */
export const useVerificationDeeplinking = () => {
  const { getState } = useStore<RootState>()
  const status = useSelector(verificationStatusSelector)
  const leave = useLeaveScreen()
  const { navigateToTheNextScreen } = useVerificationNavigation()
  const hasLeft = useRef(false)
  const leadOn = useEffectEvent(() => {
    if (hasLeft.current) return
    hasLeft.current = true
    const open = (status && OPEN[status]) ?? navigateToTheNextScreen
    // Nobody needs documents as long as what the user has told may be enough.
    goInTurn(navigatorRef, leave, isExpressTierPendingAndEnabledSelector(getState()) ? showWaiting : open)
  })
  useEffect(() => {
    if (status !== 'notLoaded') leadOn()
  }, [status])
}
