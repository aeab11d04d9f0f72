import { useEffect, useRef } from 'react'
import { useSelector, useStore } from 'react-redux'
import type { RootState } from '@veltra/framework/state'
import { goInTurn } from '@veltra/navigation/goInSteps'
import { navigatorRef } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { useLeaveScreen } from '@veltra/navigation/useLeaveScreen'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useWhenInFront } from '@veltra/navigation/useWhenInFront'
import { isExpressOutcomeUntoldSelector } from '@veltra/onboarding/state/tierSelectors'
import { useVerificationNavigation } from '@veltra/onboarding/useVerificationNavigation'
import {
  isExpressTierPendingAndEnabledSelector,
  verificationStatusSelector,
  type VerificationStatus,
} from '@veltra/onboarding/verification'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'

const SCREENS = {
  verified: Routes.MarketsNavigation,
  pending: Routes.AccountVerifyingPanel,
  failed: Routes.AccountVerifyingPanel,
} satisfies Partial<Record<VerificationStatus, Routes>>

/** Leads on from the screen around as soon as it is known how the verification stands, and takes that screen away. */
export const useVerificationDeeplinking = () => {
  const { getState } = useStore<RootState>()
  const status = useSelector(verificationStatusSelector)
  const { navigate } = useNavigation()
  const leave = useLeaveScreen()
  const { navigateToTheNextScreen } = useVerificationNavigation()
  const hasLeft = useRef(false)
  const whenInFront = useWhenInFront()
  const leadOn = useEffectEvent(async () => {
    if (!(await whenInFront()) || hasLeft.current) return
    hasLeft.current = true
    const state = getState()
    const isQuick = isExpressTierPendingAndEnabledSelector(state) || isExpressOutcomeUntoldSelector(state)
    const status = verificationStatusSelector(state)
    goInTurn(navigatorRef, leave, () => {
      // Waits for its outcome, or tells it at once.
      if (isQuick) navigate(Routes.Onboarding, { screen: 'OnboardingExpressVerifying' })
      else if (status in SCREENS) navigate(SCREENS[status as keyof typeof SCREENS])
      else navigateToTheNextScreen()
    })
  })
  useEffect(() => {
    if (status !== 'notLoaded') void leadOn()
  }, [status])
}
