import { useState } from 'react'
import { useDispatch, useSelector } from 'react-redux'
import type { WithdrawalAddress } from '@veltra/api/operations/fundingRecords'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { loadingActionSelector } from '@veltra/framework/loading'
import { useProtectedRequest, type OutcomeHandlers } from '@veltra/funding/flow/useProtectedRequest'
import { FundingMode } from '@veltra/funding/fundingMode'
import { isTfaError } from '@veltra/funding/isTfaError'
import {
  createWithdrawal,
  setWithdrawalError,
  type WithdrawalOrder,
} from '@veltra/funding/withdrawals/actions'
import { withdrawalErrorSelector, withdrawalOutcomeSelector } from '@veltra/funding/withdrawals/selectors'
import { useWithdrawalAction } from '@veltra/funding/withdrawals/useWithdrawalAction'
import { withdrawTfaMethodSelector } from '@veltra/funding/withdrawals/withdrawTfaMethodSelector'

interface Submission extends OutcomeHandlers {
  /** What the user has reviewed. */
  order: WithdrawalOrder
  address: WithdrawalAddress
  /** A decimal text. */
  fee: string
}

/** Sends a reviewed withdrawal once, with the second factor where the account asks for it. */
export const useSubmitWithdrawal = ({ order, address, fee, ...handlers }: Submission) => {
  const dispatch = useDispatch()
  const [method, tfaId] = useSelector(withdrawTfaMethodSelector) ?? []
  const isRunning = useParameterizedSelector(loadingActionSelector, createWithdrawal.type)
  const hasOutcome = useSelector(withdrawalOutcomeSelector) !== undefined
  const error = useSelector(withdrawalErrorSelector)
  const [isSent, setSent] = useState(false)
  // What has to be read anew afterwards keeps the request running.
  const isSending = isSent && isRunning && !hasOutcome

  const submit = useWithdrawalAction({
    onSuccess: () => settle({ status: 'accepted' }),
    onError: outcome => {
      setSent(outcome.status !== 'refused')
      settle(outcome)
    },
  })
  const { isOver, isPreparing, settle, confirm } = useProtectedRequest({
    mode: FundingMode.Withdraw,
    asset: order.asset,
    method,
    tfaId,
    isSending,
    send: otp => {
      setSent(true)
      submit(address, { ...order, ...(otp && { otp }) }, fee)
    },
    onCancel: () => {
      if (isTfaError(method, error)) dispatch(setWithdrawalError())
    },
    ...handlers,
  })
  return {
    isOver,
    isSending,
    isPreparing,
    confirm,
  }
}
