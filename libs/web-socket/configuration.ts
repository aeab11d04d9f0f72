/*
 * Defines the module that holds the addresses and headers of the feeds, along with its reducer and
 * feature flags. The app supplies the configuration through the module manager; the functions
 * below look it up on each call, so their answers are not fixed when this is imported.
 */
import { moduleManager } from '@veltra/framework/moduleManager'
import { webSocketFlags } from './flags'
import type { Headers } from './openConnection'
import { webSocketReducer } from './state/reducer'

export interface FeedEndpoint {
  url?: string
  /** Sent with every opening handshake; browsers can't. */
  headers?: Headers
}

/** Where the feeds are. A feed without an address is not available. */
export interface WebSocketConfiguration {
  v1?: { public?: FeedEndpoint; private?: FeedEndpoint }
  v2?: { public?: FeedEndpoint; private?: FeedEndpoint }
  v2Frontend?: { public?: FeedEndpoint }
  futures?: { url?: string }
  futuresStatus?: { url?: string }
}

/**
 * Adds the entry to the manager's own interface, which lets the configuration be checked by its
 * type wherever it is given.
 */
declare module '@veltra/framework/moduleManager' {
  interface ModuleConfigurations {
    webSocket: WebSocketConfiguration
  }
}

const readModule = moduleManager.defineModule('webSocket', configuration => ({
  configuration,
  reducers: { webSocket: webSocketReducer },
  featureFlags: webSocketFlags,
}))

/**
 * The type parameter ties the result to the entry asked for. An entry that was not configured
 * gives undefined.
 */
export const webSocketModuleConfig = <Entry extends keyof WebSocketConfiguration>(entry: Entry) =>
  readModule('configuration')[entry]

/**
 * An entry, an endpoint or an address that is missing gives false, and so does an empty address.
 */
export const isV1WsAvailable = () => !!webSocketModuleConfig('v1')?.public?.url
export const isV1PrivateWsAvailable = () => !!webSocketModuleConfig('v1')?.private?.url
export const isV2WsAvailable = () => !!webSocketModuleConfig('v2')?.public?.url
export const isV2PrivateWsAvailable = () => !!webSocketModuleConfig('v2')?.private?.url
export const isV2FrontendWsAvailable = () => !!webSocketModuleConfig('v2Frontend')?.public?.url
export const isFuturesWsAvailable = () => webSocketModuleConfig('futures') !== undefined
