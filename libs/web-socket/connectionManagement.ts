import { EMPTY, map, merge, mergeMap, startWith, type Observable } from 'rxjs'
import type { Effect } from '@veltra/framework/effects'
import { appState$, getAppState, type AppStateValue } from '@veltra/platform/appState'
import { netInfoStatus$, type NetInfoStatus } from '@veltra/platform/connectivity'
import { isV2FrontendWsAvailable, isV2WsAvailable } from './configuration'
import { webSocketV2FrontendService, webSocketV2Service } from './services'

interface ManagedFeed {
  feed: { start: () => void; close: () => void }
  isAvailable: () => boolean
}

/** The feeds that are open whenever the app is in use. One whose data nobody reads yet has no place here. */
const MANAGED_FEEDS: readonly ManagedFeed[] = [
  { feed: webSocketV2Service, isAvailable: isV2WsAvailable },
  { feed: webSocketV2FrontendService, isAvailable: isV2FrontendWsAvailable },
]

interface Sources {
  appState$: Observable<AppStateValue>
  netInfoStatus$: Observable<NetInfoStatus>
  feeds: readonly ManagedFeed[]
}

/** Opens the feeds while the app is in use and online. Of the two streams, the latest value decides. */
export const createConnectionManagement =
  ({ appState$, netInfoStatus$, feeds }: Sources): Effect =>
  () =>
    merge(
      appState$.pipe(map(appState => appState !== 'background')),
      netInfoStatus$.pipe(map(status => status === 'CONNECTED')),
    ).pipe(
      mergeMap(isUp => {
        for (const { feed, isAvailable } of feeds) {
          if (isAvailable()) feed[isUp ? 'start' : 'close']()
        }
        return EMPTY
      }),
    )

export const webSocketConnectionManagement$: Effect = (...streams) =>
  createConnectionManagement({
    appState$: appState$.pipe(startWith(getAppState())),
    netInfoStatus$,
    feeds: MANAGED_FEEDS,
  })(...streams)
