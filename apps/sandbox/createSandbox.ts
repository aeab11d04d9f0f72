import { findAuthenticator } from './accounts/security'
import { createExchange, type ExchangeOptions } from './createExchange'
import { changeFaults, type FaultChange } from './faults'
import { serveFeeds } from './feeds/serveFeeds'
import { createServer } from './http/createServer'
import { createGate } from './http/ownPages'

export type SandboxOptions = ExchangeOptions & {
  /** Where it listens, if not for this machine alone. */
  host?: string
  /** 0 takes a free port. */
  port?: number
  /** The folder of the built web app, to be served beside the exchange. */
  webRoot?: string
  /** Where the app runs, if not beside the exchange: links in mails lead there. */
  appUrl?: string
}

export type Sandbox = Awaited<ReturnType<typeof createSandbox>>

/**
 * Starts an exchange of its own on this machine.
 *
 *   const sandbox = await createSandbox({ seed: 'calm' })
 *   sandbox.setFaults({ system: 'maintenance', refuse: [{ path: '/markets', status: 503 }] })
 *   await sandbox.close()
 */
export async function createSandbox({
  host = '127.0.0.1',
  port = 0,
  webRoot,
  appUrl,
  ...options
}: SandboxOptions = {}) {
  const exchange = createExchange(options)
  const events: unknown[] = []
  const setFaults = (faults: FaultChange) => {
    changeFaults(exchange, faults)
    if (faults.dropSockets) feeds.drop()
  }
  const isOwn = createGate(host)
  const server = await createServer({ isOwn, exchange, setFaults, events, webRoot, appUrl })
  const feeds = serveFeeds(server.server, exchange, isOwn)
  const close = async () => {
    feeds.close()
    await server.close()
  }
  try {
    const url = await server.listen({ port, host })
    return {
      url,
      close,
      /** Puts a fault in or takes it away; see `FaultChange`. */
      setFaults,
      accounts: exchange.accounts,
      /** What the authenticator app of an account shows at the moment. */
      codeOf(username: string) {
        const account = exchange.accounts.find(it => it.username === username)
        return account && findAuthenticator(account, 'main')?.generate()
      },
      /** What the exchange has written to its users, oldest first. */
      mails: exchange.mails.mails,
      onMail: exchange.mails.subscribe,
      /** What the API was asked so far, oldest first. */
      requests: exchange.log.requests,
      /** What reached the stand-in of the analytics service. */
      events,
    }
  } catch (error) {
    await close()
    throw error
  }
}
