import { useEffect } from 'react'
import { useSelector, useStore } from 'react-redux'
import { useEffectOnce } from '@veltra/common-components/hooks/useEffectOnce'
import { usePrevious } from '@veltra/common-components/hooks/usePrevious'
import { loadingActionSelector } from '@veltra/framework/loading'
import { watchSession } from '@veltra/framework/session'
import type { RootState, Selector } from '@veltra/framework/state'
import { OUTCOME_UNKNOWN } from '@veltra/futures/orderForm/constants'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'

interface OutcomeOptions {
  /** The type of the action that sends the request. */
  type: string
  errorSelector: Selector<string | null>
  disabled?: boolean
  /** `hasLeft`: the component has gone meanwhile, and can show nothing itself. */
  onSuccess: (hasLeft: boolean) => void
  onError: (error: string, hasLeft: boolean) => void
}

/**
 * Runs one of the callbacks for each request that ends, also when the component has gone by then: nobody who has sent an
 * order is left without word of it. That an outcome is unknown is told at once, while what shows it is still loading.
 */
export const useOutcome = ({ type, errorSelector, disabled, onSuccess, onError }: OutcomeOptions) => {
  const store = useStore<RootState>()
  const isPendingSelector = (state: RootState) =>
    loadingActionSelector(state, type) && errorSelector(state) !== OUTCOME_UNKNOWN
  const isPending = useSelector(isPendingSelector)
  const wasPending = usePrevious(isPending)

  const tell = (hasLeft: boolean) => {
    const error = errorSelector(store.getState())
    if (error) onError(error, hasLeft)
    else onSuccess(hasLeft)
  }

  const end = useEffectEvent(() => {
    if (!disabled) tell(false)
  })
  useEffect(() => {
    if (wasPending && !isPending) end()
  }, [wasPending, isPending])

  const leave = useEffectEvent(() => {
    if (disabled || !isPendingSelector(store.getState())) return
    const isOver = watchSession()
    const stop = store.subscribe(() => {
      if (!isOver() && isPendingSelector(store.getState())) return
      stop()
      if (!isOver()) tell(true)
    })
  })
  useEffectOnce(() => () => leave())
}
