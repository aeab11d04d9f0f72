import { isStepUpTokenValid } from '@veltra/security/two-factor/stepUpToken'
import { useStepUp } from './useStepUp'

/** Changes the second factor of the sign-in only for who has just confirmed who they are. */
export const useGuardedChange = (change: () => void, options?: { fetchChallengeOnMount: boolean }) => {
  const stepUp = useStepUp('two-factor', { ...options, onComplete: change })
  const start = () => {
    if (isStepUpTokenValid(stepUp.stepUpData)) change()
    else stepUp.openStepUp()
  }
  return { isBusy: stepUp.createStepUpTokenLoading || stepUp.isLoadingTfaChallenge, start }
}
