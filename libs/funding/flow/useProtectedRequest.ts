import { useEffect, useState } from 'react'
import { useDispatch } from 'react-redux'
import { TfaId, type TfaMethod } from '@veltra/api/enumerations'
import type { ApiErrorCode } from '@veltra/api/errorCodes'
import { askToRepeat, isOnItsWay } from '@veltra/api/lostMoney'
import { SEGMENTATION } from '@veltra/api/segmentation'
import { useConstCallback } from '@veltra/design/hooks'
import { useLeaveFlow } from '@veltra/navigation/useLeaveScreen'
import { useWhenInFront } from '@veltra/navigation/useWhenInFront'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import { usePrepareTfaChallenge } from '@veltra/security/two-factor/usePrepareTfaChallenge'
import { loadTfaChallenge } from '@veltra/user-account/actions'
import { useNewProtection } from '@veltra/user-account/useNewProtection'
import { FundingMode } from '../fundingMode'
import { isPermissionDenied } from '../isTfaError'
import type { FundingOutcome } from '../results/getOutcome'
import { NEEDS, useFundingTfa } from '../useFundingTfa'
import { useReviewOnce } from './useReviewOnce'
import { useTellKeyRefusal } from './useTellKeyRefusal'

export interface OutcomeHandlers {
  onAccepted: () => void
  onRefused: (error: ApiErrorCode) => void
}

const KINDS = { [FundingMode.Deposit]: 'deposit', [FundingMode.Withdraw]: 'withdrawal' } as const

interface ProtectedRequest extends OutcomeHandlers {
  mode: FundingMode
  /** The exchange's code. */
  asset: string
  /** The second factor that is asked for, if any, and whose it is. */
  method?: TfaMethod
  tfaId?: TfaId
  /** The request is on its way. */
  isSending: boolean
  send: (otp?: string) => void
  /** The user has closed the prompt for the second factor. */
  onCancel: () => void
}

type End = FundingOutcome | { readonly status: 'key refused' }

/**
 * Asks for the second factor of a reviewed request where the account wants one, and leads on from the outcome. Whoever sends
 * the request hands its outcome to `settle`.
 */
export const useProtectedRequest = ({
  mode,
  asset,
  method,
  tfaId = TfaId.Funds,
  isSending,
  send,
  onCancel,
  ...handlers
}: ProtectedRequest) => {
  const dispatch = useDispatch()
  const { isOver, finish } = useReviewOnce()
  const whenInFront = useWhenInFront()
  const leaveFlow = useLeaveFlow()
  const tellKeyRefusal = useTellKeyRefusal()
  const { isLoadingTfaChallenge, tfaChallenge } = usePrepareTfaChallenge(method, tfaId)
  const [end, setEnd] = useState<End>()
  const isNewlyProtected = useNewProtection()
  /** The exchange wants a second factor of which the app has only just heard. */
  const [isSurprised, setSurprised] = useState(false)
  const isKey = method === 'webauthn'
  const isPreparing = isKey && isLoadingTfaChallenge

  const submit = (otp?: string) => {
    send(otp)
    // A key signs nothing twice.
    if (isKey) dispatch(loadTfaChallenge(tfaId, SEGMENTATION.Feature.Withdrawal))
  }
  const { openTfa, setTfaError } = useFundingTfa({
    mode,
    onComplete: submit,
    onCancel,
    isLoading: isSending,
    backOnApiSuccess: end?.status === 'accepted',
    backOnApiError: end !== undefined && end.status !== 'accepted',
  })

  // After the prompt has closed, which lies above the screen that comes next.
  const tell = useEffectEvent(async (latest: End) => {
    if (!(await whenInFront())) return
    if (latest.status === 'accepted') handlers.onAccepted()
    // The search for it tells. Nobody sends it again from here.
    else if (latest.status === 'unknown') leaveFlow()
    else if (latest.status === 'refused') handlers.onRefused(latest.error)
    else tellKeyRefusal()
  })
  useEffect(() => {
    if (end) void tell(end)
  }, [end])

  const start = useConstCallback(() => {
    if (isOver || isSending || isPreparing) return
    setEnd(undefined)
    if (!method) return submit()
    const useSignInTfaForWithdrawing = tfaId === TfaId.Main
    openTfa({ method, action: tfaId, challenge: tfaChallenge, useSignInTfaForWithdrawing })
  })
  const confirm = async () => {
    const kind = KINDS[mode]
    if (isOnItsWay(kind, asset) && !(await askToRepeat(kind, asset))) return onCancel()
    start()
  }
  const askAfterAll = useEffectEvent(() => {
    setSurprised(false)
    start()
  })
  useEffect(() => {
    if (isSurprised && method && !isPreparing) askAfterAll()
  }, [isSurprised, method, isPreparing])

  const settle = async (outcome: FundingOutcome) => {
    if (outcome.status !== 'refused') finish()
    const isDenied = outcome.status === 'refused' && isPermissionDenied(outcome.error)
    if (isDenied && !method && (await isNewlyProtected(NEEDS[mode]))) setSurprised(true)
    else if (!isDenied || !method) setEnd(outcome)
    else if (isKey) setEnd({ status: 'key refused' })
    else setTfaError(method)
  }

  return {
    /** The money has gone already, and the screen closes. */
    isOver,
    /** What a key has to sign is on its way. */
    isPreparing,
    finish,
    settle: (outcome: FundingOutcome) => void settle(outcome),
    confirm: () => void confirm(),
  }
}
