import { useDispatch } from 'react-redux'
import type { KycAnswer } from '@veltra/onboarding/kyc/answers'
import { setKycAnswer } from '@veltra/onboarding/state/kycFlowActions'

/** Where the answer to a field belongs. */
export interface FieldPlace {
  flowName: string
  fieldKey: string
  /** The choices and groups around the field. */
  parentKeys?: readonly string[]
}

type WithoutPlace<Answer> = Answer extends unknown ? Omit<Answer, 'key' | 'parentKeys' | 'nested'> : never

/** Gives what stores the answer to a field. */
export const useKycAnswer = ({ flowName, fieldKey, parentKeys }: FieldPlace) => {
  const dispatch = useDispatch()
  return (answer: WithoutPlace<KycAnswer>) =>
    dispatch(setKycAnswer(flowName, { ...answer, key: fieldKey, parentKeys }))
}
