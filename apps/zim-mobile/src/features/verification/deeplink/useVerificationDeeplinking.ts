import { useEffect, useRef } from 'react'
import { useSelector, useStore } from 'react-redux'
import type { RootState } from '@veltra/framework/state'
import { goInTurn } from '@veltra/navigation/goInSteps'
import { navigationService, navigatorRef } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { useLeaveScreen } from '@veltra/navigation/useLeaveScreen'
import { useWhenInFront } from '@veltra/navigation/useWhenInFront'
import { isExpressOutcomeUntoldSelector } from '@veltra/onboarding/state/tierSelectors'
import { useVerificationNavigation } from '@veltra/onboarding/useVerificationNavigation'
import {
  isExpressTierPendingAndEnabledSelector,
  verificationStatusSelector,
  type VerificationStatus,
} from '@veltra/onboarding/verification'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'

const showReview = () => navigationService.navigate(Routes.AccountVerifyingPanel)

/** Waits for its outcome, or tells it at once. */
const showQuickVerification = () =>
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
  const whenInFront = useWhenInFront()
  const leadOn = useEffectEvent(async () => {
    if (!(await whenInFront()) || hasLeft.current) return
    hasLeft.current = true
    const state = getState()
    const isQuick = isExpressTierPendingAndEnabledSelector(state) || isExpressOutcomeUntoldSelector(state)
    const open = isQuick ? showQuickVerification : OPEN[verificationStatusSelector(state)]
    goInTurn(navigatorRef, leave, open ?? navigateToTheNextScreen)
  })
  useEffect(() => {
    if (status !== 'notLoaded') void leadOn()
  }, [status])
}
