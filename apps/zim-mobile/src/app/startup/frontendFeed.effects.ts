import {
  asyncScheduler,
  concat,
  EMPTY,
  exhaustMap,
  filter,
  map,
  of,
  race,
  take,
  timer,
  type Observable,
  type SchedulerLike,
} from 'rxjs'
import type { Effect } from '@veltra/framework/effects'
import { webSocketV2FrontendService } from '@veltra/web-socket/services'
import { setSystemStatus, setWebSocketV2FrontendError } from '@veltra/app-shared/appState/actions'

/** A feed that speaks again within this time had no trouble worth telling. */
const GRACE_TIME_IN_MS = 5000

interface FrontendFeed {
  socket: Observable<unknown>
  error$: Observable<unknown>
}

const readSystemStatus = (message: unknown): string | undefined => {
  const { channel, data } = (message ?? {}) as { channel?: unknown; data?: unknown }
  if (channel !== 'status' || !Array.isArray(data)) return undefined
  return data.map((entry: { system?: string } | null) => entry?.system).find(Boolean)
}

export const createSystemStatusEffect =
  (feed: Pick<FrontendFeed, 'socket'>): Effect =>
  () =>
    feed.socket.pipe(
      map(readSystemStatus),
      filter(status => status !== undefined),
      map(status => setSystemStatus(status)),
    )

export const createFeedTroubleEffect =
  (feed: FrontendFeed, scheduler: SchedulerLike = asyncScheduler): Effect =>
  () =>
    feed.error$.pipe(
      map(error => (error instanceof Error ? error.message : 'Unknown websocket error')),
      exhaustMap(message => {
        const nextMessage = feed.socket.pipe(take(1))
        const trouble = concat(
          of(setWebSocketV2FrontendError(message)),
          nextMessage.pipe(map(() => setWebSocketV2FrontendError(null))),
        )
        return race(
          nextMessage.pipe(map(() => false)),
          timer(GRACE_TIME_IN_MS, scheduler).pipe(map(() => true)),
        ).pipe(exhaustMap(isSilent => (isSilent ? trouble : EMPTY)))
      }),
    )

export const systemStatus$ = createSystemStatusEffect(webSocketV2FrontendService)
export const websocketV2FrontendErrorMonitoring$ = createFeedTroubleEffect(webSocketV2FrontendService)
