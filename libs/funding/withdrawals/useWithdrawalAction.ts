// Part of the package's interface; the app's own screens don't call it.

import { useEffect, useRef } from 'react'
import { useStore } from 'react-redux'
import type { WithdrawalAddress } from '@veltra/api/operations/fundingRecords'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { loadingActionSelector } from '@veltra/framework/loading'
import type { RootState } from '@veltra/framework/state'
import { useConstCallback } from '@veltra/design/hooks'
import type { FundingOutcome } from '../results/getOutcome'
import { createWithdrawal, setWithdrawalError, type WithdrawalOrder } from './actions'
import { withdrawalOutcomeSelector } from './selectors'

interface Handlers {
  onSuccess: () => void
  /** Of "unknown", tell the user that the money may be on its way. */
  onError?: (outcome: Exclude<FundingOutcome, { status: 'accepted' }>) => void
}

/**
 * Gives what sends a withdrawal that the user has confirmed: once, and again only after the exchange has refused it. It
 * goes by the withdrawal's own outcome, which no load of anything else can change.
 */
export const useWithdrawalAction = ({ onSuccess, onError }: Handlers) => {
  const store = useStore<RootState>()
  const isSent = useRef(false)
  const stopWaiting = useRef<() => void>(undefined)

  const tell = useConstCallback((outcome: FundingOutcome) => {
    if (outcome.status === 'accepted') return onSuccess()
    if (outcome.status === 'refused') isSent.current = false
    onError?.(outcome)
  })

  useEffect(
    () => () => {
      stopWaiting.current?.()
      store.dispatch(setWithdrawalError())
    },
    [store],
  )

  return (address: WithdrawalAddress, order: WithdrawalOrder, fee: string) => {
    // One that was sent before still has no answer.
    if (isSent.current || loadingActionSelector(store.getState(), createWithdrawal.type)) return
    isSent.current = true
    const { amount, asset: assetId } = order
    trackEvent('Withdrawal Confirmed', { amount: Number(amount), assetId, method: address.method, fee })
    store.dispatch(createWithdrawal(order))

    const look = () => {
      const state = store.getState()
      const outcome = withdrawalOutcomeSelector(state)
      if (!outcome && loadingActionSelector(state, createWithdrawal.type)) return
      stopWaiting.current?.()
      if (outcome) tell(outcome)
      // It was never sent: nobody is signed in.
      else isSent.current = false
    }
    stopWaiting.current = store.subscribe(look)
    look()
  }
}
