import { useDispatch } from 'react-redux'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import type { KycFlow } from '@veltra/onboarding/kyc/flow'
import { submitKycFlowData } from '@veltra/onboarding/state/kycFlowActions'
import { submitKycResultForFlowSelector } from '@veltra/onboarding/state/kycFlowSelectors'

/** Gives what sends the answers to a flow. The button loads from its press until the user is led on. */
export const useKycSubmitButton = (flow: KycFlow | null) => {
  const dispatch = useDispatch()
  const { result } = useParameterizedSelector(submitKycResultForFlowSelector, { flowHash: flow?.hash ?? '' })
  return {
    isButtonLoading: result !== 'NOT_SET',
    submit: () => {
      if (!flow) return
      const { id, name, type, title, hash } = flow
      dispatch(submitKycFlowData(id, name, type, title, hash))
    },
  }
}
