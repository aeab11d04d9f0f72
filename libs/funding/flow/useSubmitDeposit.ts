import { useEffect, useState } from 'react'
import { useDispatch, useSelector } from 'react-redux'
import { TfaId } from '@veltra/api/enumerations'
import type { ApiErrorCode } from '@veltra/api/errorCodes'
import { SEGMENTATION } from '@veltra/api/segmentation'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { loadingActionSelector } from '@veltra/framework/loading'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import { usePrepareTfaChallenge } from '@veltra/security/two-factor/usePrepareTfaChallenge'
import { loadTfaChallenge } from '@veltra/user-account/actions'
import {
  fundingTfaMethodSelector,
  hasFundingTfaForDepositsSelector,
  hasFundingTfaForWithdrawsSelector,
} from '@veltra/user-account/tradingProtection'
import { FundingMode } from '../fundingMode'
import { isTfaError } from '../isTfaError'
import { useFundingTfa } from '../useFundingTfa'
import { useReviewOnce } from './useReviewOnce'
import { useTellKeyRefusal } from './useTellKeyRefusal'

/** What became of a request for money. When it is unknown, the money may be on its way. */
export type DepositOutcome =
  { readonly status: 'accepted' } | { readonly status: 'refused' | 'unknown'; readonly error: ApiErrorCode }

const IS_PROTECTED = {
  [FundingMode.Deposit]: hasFundingTfaForDepositsSelector,
  [FundingMode.Withdraw]: hasFundingTfaForWithdrawsSelector,
}

interface Submission {
  /** Some services take money both ways. */
  mode?: FundingMode
  /** The type of the action that asks for the money, by which its progress is known. */
  type: string
  /** Of the last request; absent while one is under way. */
  outcome?: DepositOutcome
  send: (otp?: string) => void
  /** Forgets the outcome. */
  reset: () => void
  onAccepted: () => void
  onRefused: (error: ApiErrorCode) => void
  onUnknown: () => void
  /** The user has closed the prompt for the second factor. */
  onCancel?: () => void
}

type End = DepositOutcome | { readonly status: 'key refused' }

/** Sends a reviewed deposit once, with the second factor where the account asks for it. */
export const useSubmitDeposit = ({
  mode = FundingMode.Deposit,
  type,
  outcome,
  send,
  reset,
  ...handlers
}: Submission) => {
  const dispatch = useDispatch()
  const { isOver, finish } = useReviewOnce()
  const tellKeyRefusal = useTellKeyRefusal()
  const knownMethod = useSelector(fundingTfaMethodSelector)
  const method = useSelector(IS_PROTECTED[mode]) ? knownMethod : undefined
  const isKey = method === 'webauthn'
  const { isLoadingTfaChallenge, tfaChallenge } = usePrepareTfaChallenge(method, TfaId.Funds)
  const isRunning = useParameterizedSelector(loadingActionSelector, type)
  const [isSent, setSent] = useState(false)
  const [end, setEnd] = useState<End>()
  // What has to be read anew afterwards keeps the request running.
  const isSending = isSent && isRunning && !outcome

  const submit = (otp?: string) => {
    setSent(true)
    send(otp)
    // A key signs nothing twice.
    if (isKey) dispatch(loadTfaChallenge(TfaId.Funds, SEGMENTATION.Feature.Withdrawal))
  }
  const { openTfa, setTfaError } = useFundingTfa({
    mode,
    onComplete: submit,
    onCancel: () => {
      if (outcome?.status === 'refused') reset()
      handlers.onCancel?.()
    },
    isLoading: isSending,
    backOnApiSuccess: end?.status === 'accepted',
    backOnApiError: end !== undefined && end.status !== 'accepted',
  })

  const settle = useEffectEvent((latest: DepositOutcome) => {
    // The answer to a request of another visit is none to this one.
    if (!isSent) return
    if (latest.status !== 'refused') finish()
    const isAnswerWrong = latest.status === 'refused' && isTfaError(method, latest.error)
    if (!isAnswerWrong) setEnd(latest)
    else if (isKey) setEnd({ status: 'key refused' })
    else setTfaError(method)
  })
  useEffect(() => {
    if (outcome) settle(outcome)
  }, [outcome])

  // After the prompt has closed, which lies above the screen that comes next.
  const tell = useEffectEvent((latest: End) => {
    if (latest.status === 'accepted') return handlers.onAccepted()
    if (latest.status === 'unknown') return handlers.onUnknown()
    if (latest.status === 'refused') return handlers.onRefused(latest.error)
    tellKeyRefusal()
  })
  useEffect(() => {
    if (end) tell(end)
  }, [end])

  const forget = useEffectEvent(reset)
  useEffect(() => {
    forget()
    return () => forget()
  }, [])

  const isPreparing = isKey && isLoadingTfaChallenge
  return {
    /** The money has gone already, and the screen closes. */
    isOver,
    /** The request is on its way, and nobody leaves before its answer. */
    isSending,
    /** Nothing can be confirmed yet, or any more. */
    isBusy: isRunning || isPreparing,
    /** It asks for the second factor first. */
    isProtected: !!method,
    confirm: () => {
      if (isOver || isRunning || isPreparing) return
      setEnd(undefined)
      if (method) openTfa({ method, action: TfaId.Funds, challenge: tfaChallenge })
      else submit()
    },
  }
}
