import { useDispatch, useSelector } from 'react-redux'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import type { RootState } from '@veltra/framework/state'
import type { KycFlow } from '@veltra/onboarding/kyc/flow'
import { submitKycFlowData } from '@veltra/onboarding/state/kycFlowActions'
import { submitKycResultForFlowSelector } from '@veltra/onboarding/state/kycFlowSelectors'

/**
 * Gives what sends the answers to a flow. The button loads from its press until the user is led on; on a page that leads
 * nobody on, as long as the answers are on their way.
 */
export const useKycSubmitButton = (flow: KycFlow | null, isLastScreen = true) => {
  const dispatch = useDispatch()
  const { result } = useParameterizedSelector(submitKycResultForFlowSelector, { flowHash: flow?.hash ?? '' })
  const haveFlowsFailed = useSelector((state: RootState) => state.onboarding.kycFlow.hasFailed)
  const isButtonLoading = isLastScreen ? result !== 'NOT_SET' : result === 'LOADING'
  return {
    isButtonLoading,
    /** Nobody may leave before the answer is there. What follows from it may take long to load. */
    isBusy: isButtonLoading && (result === 'LOADING' || !haveFlowsFailed),
    submit: () => {
      if (!flow) return
      const { id, name, type, title, hash } = flow
      dispatch(submitKycFlowData(id, name, type, title, hash))
    },
  }
}
