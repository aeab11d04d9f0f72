import { useEffect } from 'react'
import { useSelector } from 'react-redux'
import { TierBucket } from '@veltra/api/enumerations'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { config } from '@veltra/onboarding/configuration'
import { showOutcome } from '@veltra/onboarding/showOutcome'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import { tierBucketSelector } from '@veltra/user-account/selectors'
import { VerificationNews } from './VerificationNews'

const PATIENCE_IN_MS = 60_000

/** Waits until the exchange has decided, but not for ever: the home screen tells how it went, too. */
export const OnboardingExpressVerifyingView = () => {
  const { navigate } = useNavigation()
  const bucket = useSelector(tierBucketSelector)
  useEffect(() => {
    if (bucket === TierBucket.Express) showOutcome(config.verifiedScreen)
    if (bucket === TierBucket.ExpressFailed) showOutcome(config.verifyFailedScreen)
  }, [bucket])

  const giveUp = useEffectEvent(() => navigate(config.homeScreen))
  useEffect(() => {
    const timer = setTimeout(giveUp, PATIENCE_IN_MS)
    return () => clearTimeout(timer)
  }, [])
  return <VerificationNews name="LOADING" picture="veltraLoader" />
}
