import { createAction } from '@veltra/framework/createAction'
import type { KycAnswer } from '../kyc/answers'
import type { KycFlow, KycSubmissionError, KycSubmitResult } from '../kyc/flow'

export type GetKycFlowsStatus = 'NOT_SET' | 'LOADING' | 'SUCCESS' | 'ERROR'

/** Asks the exchange what the user has to answer. */
export const getKycFlows = createAction('ONBOARDING/KYC_FLOW/GET_KYC_FLOWS')
export const setGetKycFlowsActionStatus = createAction(
  'ONBOARDING/KYC_FLOW/SET_GET_KYC_FLOWS_ACTION_STATUS',
  (status: GetKycFlowsStatus) => ({ status }),
)
export const setKycFlows = createAction(
  'ONBOARDING/KYC_FLOW/SET_KYC_FLOWS',
  (kycFlows: readonly KycFlow[]) => ({ kycFlows }),
)

/** May carry a social security number: never log, store or report it. */
export const setKycAnswer = createAction(
  'ONBOARDING/KYC_FLOW/SET_KYC_ANSWER',
  (flowName: string, patch: KycAnswer) => ({ flowName, patch }),
)

/** Sends the answers to one version of a flow. */
export const submitKycFlowData = createAction(
  'ONBOARDING/KYC_FLOW/SUBMIT_KYC_FLOW_DATA',
  (id: string, name: string, type: string, title: string, hash: string) => ({ id, name, type, title, hash }),
)
export const setSubmitKycFlowResult = createAction(
  'ONBOARDING/KYC_FLOW/SET_SUBMIT_KYC_FLOW_RESULT',
  (
    flowId: string,
    flowName: string,
    flowType: string,
    flowTitle: string,
    flowHash: string,
    result: KycSubmitResult['result'],
    apiErrors?: readonly KycSubmissionError[],
  ) => ({ flowId, flowName, flowType, flowTitle, flowHash, result, apiErrors }),
)

export const dismissedKycFlowBanner = createAction(
  'ONBOARDING/KYC_FLOW/DISMISSED_KYC_FLOW_BANNER',
  (flowId: string) => ({ flowId }),
)
/** The user has seen what the flow is for. */
export const acknowledgedKycFlow = createAction(
  'ONBOARDING/KYC_FLOW/ACKNOWLEDGED_KYC_FLOW_BANNER',
  (flowId: string) => ({ flowId }),
)
export const coolOffPeriodEnded = createAction('ONBOARDING/KYC_FLOW/COOL_OFF_PERIOD_ENDED')
