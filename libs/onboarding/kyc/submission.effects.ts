import { API_AUTH_RATE_LIMIT_EXCEEDED, getApiErrorCode } from '@veltra/api/errorCodes'
import { isRefusal } from '@veltra/api/errorCodes/isRefusal'
import { submitKycFlowData } from '@veltra/api/operations/kyc'
import { filterSignOutAction } from '@veltra/authentication/auth'
import { createLoadingStateEpic } from '@veltra/framework/createLoadingStateEpic'
import type { RootState } from '@veltra/framework/state'
import * as actions from '../state/kycFlowActions'
import { kycFlowWithNameSelector } from '../state/kycFlowSelectors'
import type { KycSubmissionError, KycSubmitResult } from './flow'
import { getKycFlowSubmissionData } from './getKycFlowSubmissionData'
import { getKycFlowSubmissionErrors } from './getKycFlowSubmissionErrors'
import { sentAnswers } from './loadFlows'

type Submission = ReturnType<typeof actions.submitKycFlowData>['payload']

/** The answers were given to one version of the flow. By now the exchange may ask something else under its name. */
const getBody = ({ name, hash }: Submission, state: RootState) => {
  const { knownFlows, flowAnswers } = state.onboarding.kycFlow
  const flow = knownFlows[hash] ?? kycFlowWithNameSelector(state, { flowName: name })
  return getKycFlowSubmissionData(flow?.fields, flowAnswers?.[name])
}

/** The flows are asked for first, so that nobody goes on by the old ones once the result is there. */
const finish = (
  { id, name, type, title, hash }: Submission,
  ...outcome: [KycSubmitResult['result'], KycSubmissionError[]?]
) => [actions.getKycFlows(), actions.setSubmitKycFlowResult(id, name, type, title, hash, ...outcome)]

const isAnswerRefused = (error: unknown) =>
  isRefusal(error) &&
  getKycFlowSubmissionErrors(error).length > 0 &&
  getApiErrorCode(error) !== API_AUTH_RATE_LIMIT_EXCEEDED

export const createSubmissionEffect = (send = submitKycFlowData) => {
  /** Of two presses the first counts. Who has left one questionnaire on its way may send another. */
  const running = new Set<string>()

  return createLoadingStateEpic(
    actions.submitKycFlowData,
    ({ payload }, state, signal) => {
      const answer = send({ path: { id: payload.id }, payload: getBody(payload, state), options: { signal } })
      running.add(payload.hash)
      return answer.finally(() => running.delete(payload.hash))
    },
    (_answer, { payload }) => {
      sentAnswers.keep({ [payload.hash]: 'accepted' })
      return finish(payload, 'SUCCESS')
    },
    {
      filter: ({ payload }) => !running.has(payload.hash),
      allowConcurrentExecution: true,
      timeout: 30_000,
      cancelStream: filterSignOutAction,
      onCatchError: (error, { payload }) => {
        if (isAnswerRefused(error)) return finish(payload, 'FAIL', getKycFlowSubmissionErrors(error))
        if (!isRefusal(error)) sentAnswers.keep({ [payload.hash]: 'lost' })
        return finish(payload, 'ERROR')
      },
    },
  )
}
