import { useEffect } from 'react'
import { Subject } from 'rxjs'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'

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

/** Whoever opens the bank-linking service passes on here what it reports. */
export const plaidEvents$ = new Subject<PlaidEvent>()

export const usePlaidEmitter = (listener: (event: PlaidEvent) => void) => {
  const onEvent = useEffectEvent(listener)
  useEffect(() => {
    const subscription = plaidEvents$.subscribe(event => onEvent(event))
    return () => subscription.unsubscribe()
  }, [])
}
