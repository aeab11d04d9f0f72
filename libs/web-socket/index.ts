export * from './configuration'
export {
  connectToWebSockets,
  disconnectFromWebSockets,
  webSocketConnectionManagement$,
} from './connectionManagement'
export { webSocketEffects } from './effects'
export { FuturesStatusWebSocketService, FuturesWebSocketService } from './futures'
export type { Connection, FeedMessage } from './openConnection'
export { addSubscribeBreadcrumb, addSubscribedBreadcrumb, recordError } from './reporting'
export * from './services'
export * from './state/actions'
export { WEBSOCKET_REDUCER_KEY, webSocketReducer } from './state/reducer'
export * from './state/selectors'
export {
  normalizeWebsocketOhlcMessage,
  normalizeWebsocketTickerMessage,
  OHLC_INTERVAL_MAP,
} from './version1/normalize'
export { WEBSOCKET_BUFFER_TIME } from './version1/services'
export {
  createFundamentalsSubscribeParams,
  createOHLCSubscribeParams,
  createOrderBookSubscribeParams,
  createTickerSubscribeParams,
  createTradeSubscribeParams,
} from './version1/subscriptions'
export { WebSocketService } from './WebSocketService'
export { WebSocketVersion } from './WebSocketVersion'
