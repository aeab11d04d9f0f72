import { useEffect } from 'react'
import { useStore } from 'react-redux'
import type { RootState } from '@veltra/framework/state'
import type { PayPalFailure } from '@veltra/funding/payPal/reducer'
import { payPalErrorSelector } from '@veltra/funding/payPal/selectors'
import { useWhenInFront } from '@veltra/navigation/useWhenInFront'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'

/** Hears of failures of one kind from now on: what failed before, or elsewhere, is none of this screen's. */
export const usePayPalFailure = (
  of: PayPalFailure['of'],
  handle: (error: PayPalFailure['error']) => void,
) => {
  const store = useStore<RootState>()
  const whenInFront = useWhenInFront()
  const tell = useEffectEvent(async (error: PayPalFailure['error']) => {
    if (await whenInFront()) handle(error)
  })
  useEffect(() => {
    let last = payPalErrorSelector(store.getState())
    return store.subscribe(() => {
      const failure = payPalErrorSelector(store.getState())
      if (failure === last) return
      last = failure
      if (failure?.of === of) void tell(failure.error)
    })
  }, [store, of])
}
