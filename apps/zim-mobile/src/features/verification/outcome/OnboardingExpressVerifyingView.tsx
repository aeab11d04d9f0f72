import { useIsFocused } from '@react-navigation/native'
import { useEffect } from 'react'
import { useDispatch, useSelector } from 'react-redux'
import { TierBucket } from '@veltra/api/enumerations'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { config } from '@veltra/onboarding/configuration'
import { showAboveHome, showOutcome } from '@veltra/onboarding/showOutcome'
import { isUndecidedTier } from '@veltra/onboarding/state/tierSelectors'
import { setTargetVerificationTier } from '@veltra/onboarding/state/verificationActions'
import { useVerificationNavigation } from '@veltra/onboarding/useVerificationNavigation'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import { tierBucketSelector } from '@veltra/user-account/selectors'
import { VerificationNews } from './VerificationNews'

const PATIENCE_IN_MS = 60_000

/** The exchange wants to see documents after all. */
const WITH_DOCUMENTS: readonly (TierBucket | undefined)[] = [TierBucket.Incomplete, TierBucket.Locked]

/** Waits until the exchange has decided, but not for ever: the home screen tells how it went, too. */
export const OnboardingExpressVerifyingView = () => {
  const dispatch = useDispatch()
  const { navigate } = useNavigation()
  const { navigateToTheNextScreen } = useVerificationNavigation()
  const bucket = useSelector(tierBucketSelector)
  const isDecided = !isUndecidedTier(bucket)
  const isInFront = useIsFocused()

  const leadOn = useEffectEvent(() => {
    dispatch(setTargetVerificationTier())
    if (WITH_DOCUMENTS.includes(bucket)) showAboveHome(navigateToTheNextScreen)
    else showOutcome(bucket === TierBucket.ExpressFailed ? config.verifyFailedScreen : config.verifiedScreen)
  })
  const giveUp = useEffectEvent(() => navigate(config.homeScreen))
  useEffect(() => {
    if (!isInFront) return undefined
    if (isDecided) return leadOn()
    const timer = setTimeout(giveUp, PATIENCE_IN_MS)
    return () => clearTimeout(timer)
  }, [isInFront, isDecided])
  return <VerificationNews name="LOADING" picture="veltraLoader" />
}
