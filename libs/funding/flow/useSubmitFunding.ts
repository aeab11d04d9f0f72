import { useEffect, useState } from 'react'
import { useSelector } from 'react-redux'
import type { TfaId, TfaMethod } from '@veltra/api/enumerations'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { loadingActionSelector } from '@veltra/framework/loading'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import {
  fundingTfaMethodSelector,
  hasFundingTfaForDepositsSelector,
  hasFundingTfaForWithdrawsSelector,
} from '@veltra/user-account/tradingProtection'
import { FundingMode } from '../fundingMode'
import type { FundingOutcome } from '../results/getOutcome'
import { useProtectedRequest, type OutcomeHandlers } from './useProtectedRequest'

const IS_PROTECTED = {
  [FundingMode.Deposit]: hasFundingTfaForDepositsSelector,
  [FundingMode.Withdraw]: hasFundingTfaForWithdrawsSelector,
}

interface Submission extends OutcomeHandlers {
  /** Some services take money both ways. */
  mode?: FundingMode
  /** The exchange's code. */
  asset: string
  /** The second factor that is asked for, and whose it is, where it isn't that of all funding. */
  protection?: readonly [TfaMethod, TfaId]
  /** The type of the action that asks for the money, by which its progress is known. */
  type: string
  /** Of the last request; absent while one is under way. */
  outcome?: FundingOutcome
  send: (otp?: string) => void
  /** Forgets the outcome. */
  reset: () => void
  /** The user has closed the prompt for the second factor. */
  onCancel?: () => void
}

/** Sends what the user has reviewed once, by a service that keeps the outcome in a slice of its own. */
export const useSubmitFunding = ({
  mode = FundingMode.Deposit,
  asset,
  protection,
  type,
  outcome,
  send,
  reset,
  onCancel,
  ...handlers
}: Submission) => {
  const knownMethod = useSelector(fundingTfaMethodSelector)
  const isNeeded = useSelector(IS_PROTECTED[mode])
  const [method = isNeeded ? knownMethod : undefined, tfaId] = protection ?? []
  const isRunning = useParameterizedSelector(loadingActionSelector, type)
  const [isSent, setSent] = useState(false)
  // What has to be read anew afterwards keeps the request running.
  const isSending = isSent && isRunning && !outcome

  const { isOver, isPreparing, finish, settle, confirm } = useProtectedRequest({
    mode,
    asset,
    method,
    tfaId,
    isSending,
    send: otp => {
      setSent(true)
      send(otp)
    },
    onCancel: () => {
      if (outcome?.status === 'refused') reset()
      onCancel?.()
    },
    ...handlers,
  })

  const take = useEffectEvent((latest: FundingOutcome) => {
    // The answer to a request of another visit is none to this one.
    if (isSent) settle(latest)
  })
  useEffect(() => {
    if (outcome) take(outcome)
  }, [outcome])

  const forget = useEffectEvent(() => {
    // A browser's way forward leads back here, where it could be sent twice.
    if (isSending) finish()
    reset()
  })
  useEffect(() => {
    forget()
    return () => forget()
  }, [])

  return {
    /** The money has gone already, and the screen closes. */
    isOver,
    /** The request is on its way, and nobody leaves before its answer. */
    isSending,
    /** Nothing can be confirmed yet, or any more: one request of a kind runs at a time. */
    isBusy: isRunning || isPreparing,
    /** It asks for the second factor first. */
    isProtected: !!method,
    confirm,
  }
}
