import { AppState } from 'react-native'
import { Observable, share } from 'rxjs'

export type AppStateValue = 'active' | 'background' | 'inactive'

const toValue = (state: string): AppStateValue =>
  state === 'background' || state === 'inactive' ? state : 'active'

export const getAppState = () => toValue(AppState.currentState)

/** The app's state each time the platform reports it. */
export const appState$ = new Observable<AppStateValue>(subscriber => {
  const subscription = AppState.addEventListener('change', state => subscriber.next(toValue(state)))
  return () => subscription.remove()
}).pipe(share())
