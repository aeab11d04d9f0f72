import { useEffect, useRef } from 'react'
import { useSelector, useStore } from 'react-redux'
import type { ApiErrorCode } from '@veltra/api/errorCodes'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { getLoading, loadingActionSelector } from '@veltra/framework/loading'
import type { RootState } from '@veltra/framework/state'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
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

/** Sends a change of an address, and tells the outcome to the screen that has sent it: others may lie below. */
export const useAddressChange = (
  change: Change,
  { onSuccess, onError, onConfirmationNeeded }: AddressHandlers,
) => {
  const store = useStore<RootState>()
  const isSubmitting = useParameterizedSelector(loadingActionSelector, change.type)
  const stopWaiting = useRef<() => void>(undefined)

  const tell = useEffectEvent((name: string) => {
    const state = store.getState()
    const isConfirmationNeeded = withdrawalAddressConfirmationNeededSelector(state)
    if (isConfirmationNeeded && onConfirmationNeeded) onConfirmationNeeded(name)
    else if (getLoading(state, change).hasFailed && !isConfirmationNeeded) onError?.(name)
    else onSuccess(name)
  })

  const send = (action: ReturnType<Change>) => {
    const isRunning = () => loadingActionSelector(store.getState(), change.type)
    if (isRunning()) return
    // The user may go on typing meanwhile.
    const name = newWithdrawalAddressNameSelector(store.getState()) ?? ''
    store.dispatch(action)
    // Something is missing that the exchange needs, so nothing was sent.
    if (!isRunning()) return
    stopWaiting.current = store.subscribe(() => {
      if (isRunning()) return
      stopWaiting.current?.()
      tell(name)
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
