/*
 * Maps a feed's version to its service and to the check for its address. Callers name versions and
 * get back the services of those available, in the order asked; if none is, the list is empty.
 */
import {
  isFuturesWsAvailable,
  isV1PrivateWsAvailable,
  isV1WsAvailable,
  isV2FrontendWsAvailable,
  isV2PrivateWsAvailable,
  isV2WsAvailable,
} from './configuration'
import {
  futuresWebSocketService,
  webSocketAuthV1Service,
  webSocketAuthV2Service,
  webSocketV1Service,
  webSocketV2FrontendService,
  webSocketV2Service,
} from './services'
import type { WebSocketService } from './WebSocketService'
import type { WebSocketVersion } from './WebSocketVersion'

/**
 * The checks are functions, so they are asked at each call and not at import. The record type
 * demands an entry for each version. The futures status feed shares the version FUTURES and can't
 * be reached from here.
 */
const FEEDS: Readonly<Record<WebSocketVersion, { service: WebSocketService; isAvailable: () => boolean }>> = {
  V1: { service: webSocketV1Service, isAvailable: isV1WsAvailable },
  V1_PRIVATE: { service: webSocketAuthV1Service, isAvailable: isV1PrivateWsAvailable },
  V2: { service: webSocketV2Service, isAvailable: isV2WsAvailable },
  V2_PRIVATE: { service: webSocketAuthV2Service, isAvailable: isV2PrivateWsAvailable },
  FRONTEND: { service: webSocketV2FrontendService, isAvailable: isV2FrontendWsAvailable },
  FUTURES: { service: futuresWebSocketService, isAvailable: isFuturesWsAvailable },
}

/** Those of the feeds that the app has an address for. The others must not even come into being. */
export const getAvailableFeeds = (...versions: readonly WebSocketVersion[]): WebSocketService[] =>
  versions.flatMap(version => (FEEDS[version].isAvailable() ? [FEEDS[version].service] : []))
