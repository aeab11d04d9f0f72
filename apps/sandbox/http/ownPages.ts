import type { IncomingHttpHeaders } from 'node:http'

const OWN_NAMES = ['localhost', '127.0.0.1', '[::1]']

const nameOf = (address: string) => (URL.canParse(address) ? new URL(address).hostname : undefined)

/**
 * Tells the apps of this machine from other sites that its user has open. Those could post a form here, or have a name of
 * their own lead here, and then read codes and passwords. Phones reach the exchange by `host`.
 */
export const createGate =
  (host = '') =>
  ({ host: asked, origin }: IncomingHttpHeaders) => {
    const isOwn = (address: string) => [...OWN_NAMES, host].includes(nameOf(address) ?? '?')
    return isOwn(`http://${asked}`) && (origin === undefined || isOwn(origin))
  }

export type Gate = ReturnType<typeof createGate>
