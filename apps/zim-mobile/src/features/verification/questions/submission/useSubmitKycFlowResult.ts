import { useIsFocused } from '@react-navigation/native'
import { useEffect, useRef } from 'react'
import { useTranslation } from 'react-i18next'
import { useSelector, useStore } from 'react-redux'
import { useEffectOnce } from '@veltra/common-components/hooks/useEffectOnce'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import type { RootState } from '@veltra/framework/state'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { config } from '@veltra/onboarding/configuration'
import type { KycFlow, KycSubmitResult } from '@veltra/onboarding/kyc/flow'
import {
  isUKFinPromAssessmentFlow,
  isUKFinPromCategoryFlow,
  isUKFinPromFlow,
} from '@veltra/onboarding/kyc/flowKinds'
import { showRetryDialog } from '@veltra/onboarding/showRetryDialog'
import { getKycFlows, setSubmitKycFlowResult } from '@veltra/onboarding/state/kycFlowActions'
import {
  getKycFlowsActionStatusSelector,
  submitKycResultForFlowSelector,
} from '@veltra/onboarding/state/kycFlowSelectors'
import { errorReporting } from '@veltra/platform/errorReporting'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import { getNextStep } from './getNextStep'

interface SubmitKycFlowResultOptions {
  currentFlow: KycFlow | null
  /** Of all the open pages of a flow one acts on the outcome: the one that sends the answers. */
  isLastScreen?: boolean
  /** Sends the answers once more. */
  onRetry: () => void
  /** Stands in place of what else follows once the exchange asks no more. */
  onAccepted?: () => void
}

/** A test that comes back changed has been taken, but not passed. */
const isTestAskedAnew = (state: RootState, { id, hash, name, title }: KycFlow) =>
  isUKFinPromAssessmentFlow(name, title) &&
  !!state.onboarding.kycFlow.flows?.some(flow => flow.id === id && flow.hash !== hash)

/** The exchange still waits for the answers: they haven't arrived, and cost no second attempt. */
const isStillAsked = (state: RootState, flow: KycFlow) =>
  !!state.onboarding.kycFlow.flows?.some(({ id }) => id === flow.id) && !isTestAskedAnew(state, flow)

/** There is no kind of investor that the exchange could refuse. */
const isMishap = ({ result }: KycSubmitResult, { name, title }: KycFlow) =>
  result === 'ERROR' || (result === 'FAIL' && isUKFinPromCategoryFlow(name, title))

const report = ({ result }: KycSubmitResult, { name, title }: KycFlow) => {
  if (result === 'ERROR') return
  const extra = { flowName: name, flowTitle: title }
  errorReporting.captureMessage('KYC flow submission fail.', { level: 'warning', extra })
}

/** Leads on from what the exchange says to the answers, once the screen is in front and the flows are those of now. */
export const useSubmitKycFlowResult = ({
  currentFlow,
  isLastScreen = true,
  onRetry,
  onAccepted,
}: SubmitKycFlowResultOptions) => {
  const { dispatch, getState } = useStore<RootState>()
  const { navigate, resetTo } = useNavigation()
  const version = { flowHash: currentFlow?.hash ?? '' }
  const { result } = useParameterizedSelector(submitKycResultForFlowSelector, version)
  const status = useSelector(getKycFlowsActionStatusSelector)
  const isInFront = useIsFocused()
  const { t } = useTranslation()
  const retry = useRef<'unasked' | 'asking' | 'wanted'>('unasked')

  const getOutcome = () => submitKycResultForFlowSelector(getState(), version)
  const forget = () => {
    const { flowId, flowType, flowTitle, flowHash } = getOutcome()
    dispatch(
      setSubmitKycFlowResult(flowId, currentFlow?.name ?? '', flowType, flowTitle, flowHash, 'NOT_SET'),
    )
  }

  const offerRetry = async () => {
    if (retry.current === 'asking') return
    retry.current = 'asking'
    const isWanted = await showRetryDialog({ title: t('Shared.error'), message: t('API_ERROR.CONNECTION') })
    retry.current = isWanted ? 'wanted' : 'unasked'
    if (isWanted) dispatch(getKycFlows())
    else forget()
  }

  const leadOn = (flow: KycFlow, outcome: KycSubmitResult) => {
    if (outcome.result === 'SUCCESS' && onAccepted) {
      forget()
      return onAccepted()
    }
    const { screen, params } = getNextStep(getState(), flow, outcome)
    forget()
    // Nothing leads back to what was accepted.
    if (outcome.result === 'SUCCESS' && screen !== config.homeScreen) resetTo(screen, params as never)
    else navigate(screen, params as never)
  }

  const mend = (flow: KycFlow, outcome: KycSubmitResult) => {
    if (status === 'SUCCESS' && !isStillAsked(getState(), flow)) {
      // A kind of investor is never refused, so a test may follow now. Of the test itself the user wants to hear the outcome.
      if (isUKFinPromFlow(flow.name, flow.title))
        return leadOn(flow, { ...outcome, result: isTestAskedAnew(getState(), flow) ? 'FAIL' : 'SUCCESS' })
      forget()
      return onAccepted ? onAccepted() : navigate(config.homeScreen)
    }
    if (status === 'SUCCESS' && retry.current === 'wanted') {
      retry.current = 'unasked'
      return onRetry()
    }
    report(outcome, flow)
    return void offerRetry()
  }

  const act = useEffectEvent(() => {
    const outcome = getOutcome()
    if (!currentFlow || outcome.result === 'NOT_SET' || outcome.result === 'LOADING') return
    if (isMishap(outcome, currentFlow)) return mend(currentFlow, outcome)
    if (status !== 'SUCCESS') return
    return leadOn(currentFlow, outcome)
  })

  // A refusal of an earlier visit says nothing about the answers of this one.
  useEffectOnce(() => {
    if (['FAIL', 'ERROR'].includes(result)) forget()
  })
  const isReady = isLastScreen && isInFront && (status === 'SUCCESS' || status === 'ERROR')
  useEffect(() => {
    if (isReady) act()
  }, [isReady, result, status])
}
