import { Observable, distinctUntilChanged, share } from 'rxjs'
import type { NetInfoStatus } from './connectivity'

/** Connectivity now and each time it changes. */
export const netInfoStatus$ = new Observable<NetInfoStatus>(subscriber => {
  const report = () => subscriber.next(navigator.onLine ? 'CONNECTED' : 'OFFLINE')
  window.addEventListener('online', report)
  window.addEventListener('offline', report)
  report()
  return () => {
    window.removeEventListener('online', report)
    window.removeEventListener('offline', report)
  }
}).pipe(distinctUntilChanged(), share())
