import { Observable, distinctUntilChanged, shareReplay } from 'rxjs'
import type { NetInfoStatus } from './connectivity'

/** Connectivity now, also for those who join later, and each time it changes. */
export const netInfoStatus$ = new Observable<NetInfoStatus>(subscriber => {
  const report = () => subscriber.next(navigator.onLine ? 'CONNECTED' : 'OFFLINE')
  window.addEventListener('online', report)
  window.addEventListener('offline', report)
  report()
  return () => {
    window.removeEventListener('online', report)
    window.removeEventListener('offline', report)
  }
}).pipe(distinctUntilChanged(), shareReplay({ bufferSize: 1, refCount: true }))
