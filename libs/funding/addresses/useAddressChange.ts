import { useEffect, useRef } from 'react'
import { useSelector, useStore } from 'react-redux'
import type { ApiErrorCode } from '@veltra/api/errorCodes'
import { useBlockScreenWhileLoading } from '@veltra/common-components/hooks/useBlockScreenWhileLoading'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { getLoading, loadingActionSelector } from '@veltra/framework/loading'
import type { RootState } from '@veltra/framework/state'
import { useWhenInFront } from '@veltra/navigation/useWhenInFront'
import { useConstCallback } from '@veltra/design/hooks'
import {
  setWithdrawalError,
  type createWithdrawalAddress,
  type FieldError,
  type updateWithdrawalAddress,
} from '../withdrawals/actions'
import {
  newWithdrawalAddressNameSelector,
  withdrawalAddressConfirmationNeededSelector,
  withdrawalChangeErrorSelector,
  withdrawalErrorsSelector,
} from '../withdrawals/selectors'

/** Each gets the name of the address, which is also its id. */
export type OnAddress = (addressId: string) => void

export interface AddressHandlers {
  onSuccess: OnAddress
  onError?: OnAddress
  /** The user has to answer an e-mail first. */
  onConfirmationNeeded?: OnAddress
}

/** How the exchange has taken an address. */
export interface AddressSubmission {
  error?: ApiErrorCode
  errors?: readonly FieldError[]
  isSubmitting: boolean
}

type Change = typeof createWithdrawalAddress | typeof updateWithdrawalAddress

const getOutcome = (state: RootState, change: Change) => {
  if (withdrawalAddressConfirmationNeededSelector(state)) return 'unconfirmed'
  return getLoading(state, change).hasFailed ? 'refused' : 'saved'
}

/**
 * Sends a change of an address, and tells the outcome to the screen that has sent it: others may lie below. Nobody leaves that
 * screen by a gesture before.
 */
export const useAddressChange = (
  change: Change,
  { onSuccess, onError, onConfirmationNeeded }: AddressHandlers,
) => {
  const store = useStore<RootState>()
  const isSubmitting = useParameterizedSelector(loadingActionSelector, change.type)
  const stopWaiting = useRef<() => void>(undefined)
  const whenInFront = useWhenInFront()
  useBlockScreenWhileLoading(isSubmitting)

  const tell = useConstCallback((outcome: ReturnType<typeof getOutcome>, name: string) => {
    const handlers = { saved: onSuccess, refused: onError, unconfirmed: onConfirmationNeeded ?? onSuccess }
    handlers[outcome]?.(name)
  })

  const send = (action: ReturnType<Change>) => {
    const isRunning = () => loadingActionSelector(store.getState(), change.type)
    if (isRunning()) return
    // The user may go on typing meanwhile.
    const name = newWithdrawalAddressNameSelector(store.getState()) ?? ''
    store.dispatch(action)
    // Something is missing that the exchange needs, so nothing was sent.
    if (!isRunning()) return
    stopWaiting.current = store.subscribe(async () => {
      if (isRunning()) return
      stopWaiting.current?.()
      const outcome = getOutcome(store.getState(), change)
      if (await whenInFront()) tell(outcome, name)
    })
  }

  useEffect(
    () => () => {
      stopWaiting.current?.()
      store.dispatch(setWithdrawalError())
    },
    [store],
  )

  const submission: AddressSubmission = {
    error: useSelector(withdrawalChangeErrorSelector),
    errors: useSelector(withdrawalErrorsSelector),
    isSubmitting,
  }
  return { send, submission }
}
