import { createExchange, type ExchangeOptions } from './createExchange'
import { serveFeeds } from './feeds/createFeeds'
import { createServer } from './http/createServer'

export type SandboxOptions = ExchangeOptions & {
  /** 0 takes a free port. */
  port?: number
}

export type Sandbox = Awaited<ReturnType<typeof createSandbox>>

/** Starts an exchange of its own on this machine. */
export async function createSandbox({ port = 0, ...options }: SandboxOptions = {}) {
  const exchange = createExchange(options)
  const server = await createServer(exchange)
  const feeds = serveFeeds(server.server, exchange)
  const url = await server.listen({ port, host: '127.0.0.1' })
  return {
    url,
    async close() {
      feeds.close()
      await server.close()
    },
  }
}
