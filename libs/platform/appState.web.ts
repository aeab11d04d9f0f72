import { Observable, share } from 'rxjs'
import type { AppStateValue } from './appState'

export const getAppState = (): AppStateValue =>
  document.visibilityState === 'hidden' ? 'background' : 'active'

/** The app's state each time the tab is shown or hidden. */
export const appState$ = new Observable<AppStateValue>(subscriber => {
  const report = () => subscriber.next(getAppState())
  document.addEventListener('visibilitychange', report)
  return () => document.removeEventListener('visibilitychange', report)
}).pipe(share())
