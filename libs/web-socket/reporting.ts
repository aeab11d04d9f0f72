import { errorReporting } from '@veltra/platform/errorReporting'
import { copyPlainly } from '@veltra/platform/plainCopy'
import type { FeedMessage } from './openConnection'
import type { WebSocketVersion } from './WebSocketVersion'

const isToken = (name: string) => /token/i.test(name)

/** Requests carry the user's tokens, which nobody may read in a report or a log. */
export const withoutTokens = (message: object) =>
  copyPlainly(message, { isSecret: isToken, replacement: '[hidden]' }) as Record<string, unknown>

const addBreadcrumb = (version: WebSocketVersion, message: string, data?: object) =>
  errorReporting.addBreadcrumb({
    category: `websocket.${version}`,
    message,
    data: data && withoutTokens(data),
  })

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
