import { createFeatureFlagSelector } from '@veltra/app-shared/flags/createFeatureFlagSelector'
import type { RootState } from '@veltra/framework/state'

const whileValid = (token: string | null, expires: number | null) =>
  token && (expires ?? 0) > Date.now() ? token : undefined

/** The token of the private channels while it is valid. Looks at the clock on every call. */
export const validWebSocketAuthTokenSelector = ({ webSocket }: RootState) =>
  whileValid(webSocket.authToken, webSocket.authTokenExpires)

export const validEquitiesWebSocketDataTokenSelector = ({ webSocket }: RootState) =>
  whileValid(webSocket.equitiesDataToken, webSocket.equitiesDataTokenExpires)

export const messagesLoggedSelector = ({ webSocket }: RootState) => webSocket.messagesLogged

/** The storage has not been read yet. */
export const isNotRehydrated = ({ webSocket }: RootState) => !webSocket._persist?.rehydrated

export const enableSubscriptionErrorStatusLoggingSelector = createFeatureFlagSelector(
  'enableSubscriptionErrorStatusLogging',
)
export const enableWebSocketDebugScreenSelector = createFeatureFlagSelector('enableWebSocketDebugScreen')
