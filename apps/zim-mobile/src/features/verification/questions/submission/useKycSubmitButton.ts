import { useDispatch } from 'react-redux'
import { useParameterizedSelector } from '@veltra/framework/hooks'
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
  return {
    isButtonLoading: isLastScreen ? result !== 'NOT_SET' : result === 'LOADING',
    submit: () => {
      if (!flow) return
      const { id, name, type, title, hash } = flow
      dispatch(submitKycFlowData(id, name, type, title, hash))
    },
  }
}
