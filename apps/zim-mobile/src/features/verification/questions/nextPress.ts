import { useEffect } from 'react'
import { Subject } from 'rxjs'

const press$ = new Subject<void>()

/** Calls the listener at each press of a questionnaire's next button, until what it returns is called. */
export const onKycFlowNextPress = (listener: () => void) => {
  const subscription = press$.subscribe(listener)
  return () => subscription.unsubscribe()
}

/** Lets the fields say what is wrong with them. */
export const emitKycFlowNextPress = () => press$.next()

export const useKycFlowNextPress = (listener: () => void) =>
  useEffect(() => onKycFlowNextPress(listener), [listener])
