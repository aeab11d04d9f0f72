import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { useStore } from 'react-redux'
import { recordError } from '@veltra/app-shared/recordError'
import { useBlockScreenWhileLoading } from '@veltra/common-components/hooks/useBlockScreenWhileLoading'
import { SessionEnded } from '@veltra/framework/SessionEnded'
import type { RootState } from '@veltra/framework/state'
import { Routes } from '@veltra/navigation/Routes'
import { useAskOnce } from '@veltra/navigation/useAskOnce'
import { useIsFirstScreen } from '@veltra/navigation/useIsFirstScreen'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useWhenInFront } from '@veltra/navigation/useWhenInFront'
import { getNextDocumentScreen } from '@veltra/onboarding/documents/getNextDocumentScreen'
import { showAboveHome } from '@veltra/onboarding/showOutcome'
import { kycFlowEnabledSelector } from '@veltra/onboarding/state/flagSelectors'
import { flowAfterTierSelector } from '@veltra/onboarding/state/kycFlowSelectors'
import { checkTier3VerificationStatus } from '@veltra/onboarding/state/verificationActions'
import { useOpenKycFlow } from '@veltra/onboarding/useStartKycFlowNavigation'
import { submitPersonalData } from '../submitPersonalData'

/** Leads from what the user has told to what the exchange wants to see. Nothing leads back to what was sent. */
const useLeadOn = () => {
  const { dispatch, getState } = useStore<RootState>()
  const { navigate, resetTo } = useNavigation()
  const openKycFlow = useOpenKycFlow()
  return (isExpress: boolean) => {
    const state = getState()
    if (isExpress)
      return showAboveHome(() => navigate(Routes.Onboarding, { screen: 'OnboardingExpressVerifying' }))
    const kycFlow = flowAfterTierSelector(state, { tier: 2 })
    if (kycFlow && kycFlowEnabledSelector(state)) return openKycFlow({ kycFlow })
    const next = getNextDocumentScreen(state)
    if (next) return resetTo(next.screen, next.params as never)
    // The exchange has all documents from an earlier verification, and decides by itself.
    dispatch(checkTier3VerificationStatus())
    resetTo('OnboardingKycSubmitSuccess', { verificationStatus: 'PENDING_VERIFICATION' })
  }
}

/** Sends all that the user has told, from the last screen that asks for something. */
export const useOnboardingT2Submit = () => {
  const { t } = useTranslation()
  const store = useStore<RootState>()
  const leadOn = useLeadOn()
  const [isSubmitting, setIsSubmitting] = useState(false)
  const [hasFailed, setHasFailed] = useState(false)
  // Who went back would be asked again for what the exchange has by then.
  useBlockScreenWhileLoading(isSubmitting)
  const whenInFront = useWhenInFront()
  // A browser's forward button would pass over what was changed in the step before.
  useAskOnce(!useIsFirstScreen())

  const tellFailure = (error: unknown) => {
    if (error instanceof SessionEnded) return
    recordError(error)
    setHasFailed(true)
  }
  const submit = async () => {
    if (isSubmitting) return
    setHasFailed(false)
    setIsSubmitting(true)
    const outcome = await submitPersonalData(store).catch(tellFailure)
    setIsSubmitting(false)
    if (outcome && (await whenInFront())) leadOn(outcome.isExpress)
  }
  return {
    submit: () => void submit(),
    isSubmitting,
    submitError: hasFailed ? t('ONBOARDING.VERIFICATION_TIER_2.SUBMIT_ERROR') : undefined,
  }
}
