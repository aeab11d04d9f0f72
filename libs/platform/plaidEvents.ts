import { useEffect } from 'react'
import { Subject } from 'rxjs'
import { useEffectEvent } from './useEffectEvent'

export interface PlaidEvent {
  /** In upper case: "SELECT_INSTITUTION". */
  eventName: string
  metadata: {
    institutionId?: string
    institutionName?: string
    errorCode?: string
    errorMessage?: string
  }
}

/** What the service that links banks reports while it is open. */
export const plaidEvents$ = new Subject<PlaidEvent>()

export const usePlaidEmitter = (listener: (event: PlaidEvent) => void) => {
  const onEvent = useEffectEvent(listener)
  useEffect(() => {
    const subscription = plaidEvents$.subscribe(event => onEvent(event))
    return () => subscription.unsubscribe()
  }, [])
}
