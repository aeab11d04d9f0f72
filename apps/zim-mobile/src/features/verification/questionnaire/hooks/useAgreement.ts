import { useEffect } from 'react'
import { useDispatch } from 'react-redux'
import { useLeaveScreen } from '@veltra/navigation/useLeaveScreen'
import type { KycFlow } from '@veltra/onboarding/kyc/flow'
import { isCanadaLegalFlow } from '@veltra/onboarding/kyc/flowKinds'
import { setKycAnswer } from '@veltra/onboarding/state/kycFlowActions'
import { errorReporting } from '@veltra/platform/errorReporting'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import { useKycScreens } from '../../questions/model/useKycScreens'
import { useKycSubmitButton } from '../../questions/submission/useKycSubmitButton'
import { useSubmitKycFlowResult } from '../../questions/submission/useSubmitKycFlowResult'
import { usePutOffOnLeave } from './useCloseFlow'

/** Terms of the exchange, and the ways out: to agree, or to put it off. */
export const useAgreement = (flow: KycFlow | null, flowName: string) => {
  const dispatch = useDispatch()
  const leave = useLeaveScreen()
  const [page] = useKycScreens(flow)
  const { isButtonLoading, isBusy, submit } = useKycSubmitButton(flow)
  const hasBoxes = !flow || isCanadaLegalFlow(flow)

  const accept = () => {
    const [field] = page?.fields ?? []
    if (!hasBoxes && field?.type === 'checkbox')
      dispatch(setKycAnswer(flowName, { type: 'checkbox', key: field.key, const: field.const }))
    submit()
  }
  usePutOffOnLeave(flow)
  useSubmitKycFlowResult({ currentFlow: flow, onRetry: accept, onAccepted: leave })

  const giveUp = useEffectEvent(() => {
    errorReporting.captureMessage(
      `KYC Flow doesn't exist flow name: ${flowName}. Navigating back.`,
      'warning',
    )
    leave()
  })
  const isMissing = !page
  useEffect(() => {
    if (isMissing) giveUp()
  }, [isMissing])

  return {
    page,
    hasBoxes,
    isAgreed: !hasBoxes || !!page?.fields.every(field => field.type === 'checkbox' && field.checked),
    isSending: isButtonLoading,
    isBusy,
    accept,
    close: leave,
  }
}
