import { subscribeToSession } from '@veltra/framework/session'
import type { FetchOptions } from '../transport'

/**
 * Has a read end with the session as well, and not with its own signal alone. A browser has few connections to one address:
 * what nobody waits for any more would keep the screen for signing in from loading.
 */
export const followSession = (options: FetchOptions, outlivesSession = false) => {
  const { method = 'GET', signal } = options
  if (outlivesSession || method !== 'GET') return { options, release: () => undefined }
  const controller = new AbortController()
  const follow = () => controller.abort(signal?.reason)
  const leave = subscribeToSession(() => controller.abort())
  if (signal?.aborted) follow()
  signal?.addEventListener('abort', follow)
  return {
    options: { ...options, signal: controller.signal },
    release: () => {
      leave()
      signal?.removeEventListener('abort', follow)
    },
  }
}
