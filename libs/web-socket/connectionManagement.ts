import { ignoreElements, map, merge, startWith, tap } from 'rxjs'
import type { Effect } from '@veltra/framework/effects'
import { appState$, getAppState } from '@veltra/platform/appState'
import { netInfoStatus$ } from '@veltra/platform/connectivity'
import { getAvailableFeeds } from './feeds'

const getManagedFeeds = () => getAvailableFeeds('V1_PRIVATE', 'V2_PRIVATE', 'V1', 'V2', 'FRONTEND')

export const connectToWebSockets = () => {
  for (const feed of getManagedFeeds()) feed.start()
}

export const disconnectFromWebSockets = () => {
  for (const feed of getManagedFeeds()) feed.close()
}

/** Opens the feeds while the app is in use and online. Of the two streams, the latest value decides. */
export const webSocketConnectionManagement$: Effect = () =>
  merge(
    appState$.pipe(
      startWith(getAppState()),
      map(appState => appState !== 'background'),
    ),
    netInfoStatus$.pipe(map(status => status === 'CONNECTED')),
  ).pipe(
    tap(isUp => (isUp ? connectToWebSockets() : disconnectFromWebSockets())),
    ignoreElements(),
  )
