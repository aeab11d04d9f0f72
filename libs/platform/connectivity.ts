import NetInfo from '@react-native-community/netinfo'
import { Observable, distinctUntilChanged, share } from 'rxjs'

export type NetInfoStatus = 'CONNECTED' | 'OFFLINE'

/** Connectivity now and each time it changes. */
export const netInfoStatus$ = new Observable<NetInfoStatus>(subscriber =>
  // Unknown counts as connected: the device says so for a moment at start.
  NetInfo.addEventListener(({ isConnected }) =>
    subscriber.next(isConnected === false ? 'OFFLINE' : 'CONNECTED'),
  ),
).pipe(distinctUntilChanged(), share())
