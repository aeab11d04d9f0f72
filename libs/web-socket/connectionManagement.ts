/*
 * Ties the life of the feeds to the app's visibility and network. Each change of either leads to a
 * start or a close of the whole group, which may be repeated freely: starting an open feed and
 * closing a closed one change nothing.
 */
import { combineLatest, ignoreElements, startWith, tap } from 'rxjs'
import type { Effect } from '@veltra/framework/effects'
import { appState$, getAppState } from '@veltra/platform/appState'
import { netInfoStatus$ } from '@veltra/platform/connectivity'
import { getAvailableFeeds } from './feeds'

const getManagedFeeds = () => getAvailableFeeds('V1_PRIVATE', 'V2_PRIVATE', 'V1', 'V2', 'FRONTEND')

/**
 * A feed that is waiting to reconnect tries at once when this is called.
 */
export const connectToWebSockets = () => {
  for (const feed of getManagedFeeds()) feed.start()
}

export const disconnectFromWebSockets = () => {
  for (const feed of getManagedFeeds()) feed.close()
}

/** Opens the feeds while the app is in use and online. */
export const webSocketConnectionManagement$: Effect = () =>
  combineLatest([
    appState$.pipe(startWith(getAppState())),
    // Phones take a moment to tell.
    netInfoStatus$.pipe(startWith('CONNECTED')),
  ]).pipe(
    tap(([appState, status]) =>
      appState !== 'background' && status === 'CONNECTED'
        ? connectToWebSockets()
        : disconnectFromWebSockets(),
    ),
    ignoreElements(),
  )
