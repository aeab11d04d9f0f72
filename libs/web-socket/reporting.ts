import { errorReporting } from '@veltra/platform/errorReporting'
import type { FeedMessage } from './openConnection'
import type { WebSocketVersion } from './WebSocketVersion'

/** Requests carry the user's tokens, which must not leave the device. */
const withoutTokens = (record: object | undefined): Record<string, unknown> | undefined =>
  record && JSON.parse(JSON.stringify(record, (key, value) => (/token/i.test(key) ? '[hidden]' : value)))

const addBreadcrumb = (version: WebSocketVersion, message: string, data?: object) =>
  errorReporting.addBreadcrumb({ category: `websocket.${version}`, message, data: withoutTokens(data) })

/** Notes a subscribe or unsubscribe request, `name` being that of the subscription. */
export const addSubscribeBreadcrumb = (version: WebSocketVersion, name: string, details?: object) =>
  addBreadcrumb(version, name, details)

/** Notes that the feed has accepted a request. */
export const addSubscribedBreadcrumb = (version: WebSocketVersion, message: FeedMessage) =>
  addBreadcrumb(version, 'subscribed', message)

/** Reports an error message that the feed has sent. */
export const recordError = (version: WebSocketVersion, message: FeedMessage) =>
  errorReporting.captureMessage(`Websocket error ${version}`, {
    level: 'error',
    extra: { message: withoutTokens(message) },
  })
