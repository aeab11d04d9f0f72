import NetInfo from '@react-native-community/netinfo'
import { Observable, distinctUntilChanged, shareReplay } from 'rxjs'

export type NetInfoStatus = 'CONNECTED' | 'OFFLINE'

/** Connectivity now, also for those who join later, and each time it changes. */
export const netInfoStatus$ = new Observable<NetInfoStatus>(subscriber =>
  // Unknown counts as connected: the device says so for a moment at start.
  NetInfo.addEventListener(({ isConnected }) =>
    subscriber.next(isConnected === false ? 'OFFLINE' : 'CONNECTED'),
  ),
).pipe(distinctUntilChanged(), shareReplay({ bufferSize: 1, refCount: true }))
