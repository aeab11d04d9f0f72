import { useEffect, useState } from 'react'
import { useDispatch, useSelector } from 'react-redux'
import type { ApiErrorCode } from '@veltra/api/errorCodes'
import type { WithdrawalAddress } from '@veltra/api/operations/fundingRecords'
import { SEGMENTATION } from '@veltra/api/segmentation'
import { TfaId } from '@veltra/api/enumerations'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { loadingActionSelector } from '@veltra/framework/loading'
import { useReviewOnce } from '@veltra/funding/flow/useReviewOnce'
import { useTellKeyRefusal } from '@veltra/funding/flow/useTellKeyRefusal'
import { FundingMode } from '@veltra/funding/fundingMode'
import { isTfaError } from '@veltra/funding/isTfaError'
import { useFundingTfa } from '@veltra/funding/useFundingTfa'
import {
  createWithdrawal,
  setWithdrawalError,
  type WithdrawalOrder,
} from '@veltra/funding/withdrawals/actions'
import type { WithdrawalOutcome } from '@veltra/funding/withdrawals/reducer'
import { withdrawalErrorSelector, withdrawalOutcomeSelector } from '@veltra/funding/withdrawals/selectors'
import { useWithdrawalAction } from '@veltra/funding/withdrawals/useWithdrawalAction'
import { withdrawTfaMethodSelector } from '@veltra/funding/withdrawals/withdrawTfaMethodSelector'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import { usePrepareTfaChallenge } from '@veltra/security/two-factor/usePrepareTfaChallenge'
import { loadTfaChallenge } from '@veltra/user-account/actions'

interface Submission {
  /** What the user has reviewed. */
  order: WithdrawalOrder
  address: WithdrawalAddress
  /** A decimal text. */
  fee: string
  onAccepted: () => void
  onRefused: (error: ApiErrorCode) => void
  /** The money may be on its way. */
  onUnknown: () => void
}

type End = WithdrawalOutcome | { readonly status: 'key refused' }

/** Sends a reviewed withdrawal once, with the second factor where the account asks for it. */
export const useSubmitWithdrawal = ({ order, address, fee, ...handlers }: Submission) => {
  const dispatch = useDispatch()
  const { isOver, finish } = useReviewOnce()
  const tellKeyRefusal = useTellKeyRefusal()
  const [method, tfaId] = useSelector(withdrawTfaMethodSelector) ?? []
  const { isLoadingTfaChallenge, tfaChallenge } = usePrepareTfaChallenge(method, tfaId)
  const isRunning = useParameterizedSelector(loadingActionSelector, createWithdrawal.type)
  const hasOutcome = useSelector(withdrawalOutcomeSelector) !== undefined
  const [end, setEnd] = useState<End>()
  // What has to be read anew afterwards keeps the request running.
  const isSending = isRunning && !hasOutcome
  const isKey = method === 'webauthn'

  const submit = useWithdrawalAction({
    onSuccess: () => {
      finish()
      setEnd({ status: 'accepted' })
    },
    onError: outcome => {
      if (outcome.status === 'unknown') finish()
      const isAnswerWrong = outcome.status === 'refused' && isTfaError(method, outcome.error)
      if (!isAnswerWrong) return setEnd(outcome)
      if (isKey) setEnd({ status: 'key refused' })
      else setTfaError(method)
    },
  })
  const send = (otp?: string) => {
    if (isOver) return
    submit(address, { ...order, ...(otp && { otp }) }, fee)
    // A key signs nothing twice.
    if (isKey && tfaId) dispatch(loadTfaChallenge(tfaId, SEGMENTATION.Feature.Withdrawal))
  }

  const error = useSelector(withdrawalErrorSelector)
  const { openTfa, setTfaError } = useFundingTfa({
    mode: FundingMode.Withdraw,
    onComplete: otp => {
      if (otp) send(otp)
    },
    onCancel: () => {
      if (isTfaError(method, error)) dispatch(setWithdrawalError())
    },
    isLoading: isSending,
    backOnApiSuccess: end?.status === 'accepted',
    backOnApiError: end !== undefined && end.status !== 'accepted',
  })

  // After the prompt has closed, which lies above the screen that comes next.
  const tell = useEffectEvent((outcome: End) => {
    if (outcome.status === 'accepted') handlers.onAccepted()
    else if (outcome.status === 'unknown') handlers.onUnknown()
    else if (outcome.status === 'refused') handlers.onRefused(outcome.error)
    else tellKeyRefusal()
  })
  useEffect(() => {
    if (end) tell(end)
  }, [end])

  return {
    isOver,
    isSending,
    /** What the key has to sign is on its way. */
    isPreparing: isKey && isLoadingTfaChallenge,
    confirm: () => {
      if (isSending || (isKey && isLoadingTfaChallenge)) return
      setEnd(undefined)
      if (!method || !tfaId) return send()
      openTfa({
        method,
        action: tfaId,
        challenge: tfaChallenge,
        useSignInTfaForWithdrawing: tfaId === TfaId.Main,
      })
    },
  }
}
