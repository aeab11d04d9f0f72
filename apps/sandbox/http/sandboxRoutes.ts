import { readFile } from 'node:fs/promises'
import type { FastifyInstance } from 'fastify'
import { NO_FAULTS, type FaultChange } from '../faults'
import type { Exchange } from '../createExchange'
import { serveCards } from '../notices/serveCards'
import { serveChat } from '../support/serveChat'
import { serveEarnPages } from './earnPages'
import { serveFundingPages } from './fundingPages'
import { PAGE_TYPE } from './page'
import { createTesterPage } from './testerPage'
import { serveTexts } from './textRoutes'
import { serveVerificationPages } from './verificationPages'
import { STAKING_VIDEO } from './videoPage'

const FLAGS_FILE = new URL('../flags.json', import.meta.url)
const MOST_EVENTS = 5000

export type SandboxRoutesOptions = {
  exchange: Exchange
  setFaults: (faults: FaultChange) => void
  events: unknown[]
  /** Where the app runs, if not beside the exchange. */
  appUrl?: string
}

/**
 * What belongs to the sandbox and not to the exchange: its faults, and stand-ins of outside services.
 *
 *   curl localhost:8080/sandbox/faults --json '{"system":"maintenance","prices":{"BTC/USD":90000}}'
 *   curl localhost:8080/sandbox/faults -X DELETE
 */
export async function serveSandboxRoutes(
  server: FastifyInstance,
  { exchange, setFaults, events, appUrl = '' }: SandboxRoutesOptions,
) {
  server.get('/', (_request, reply) => reply.type(PAGE_TYPE).send(createTesterPage(exchange, appUrl)))

  server.get('/faults', () => exchange.faults)
  server.post('/faults', (request, reply) => {
    try {
      setFaults((request.body ?? {}) as FaultChange)
      return exchange.faults
    } catch (error) {
      return reply.code(400).send({ error: error instanceof Error ? error.message : String(error) })
    }
  })
  server.delete('/faults', () => {
    setFaults(NO_FAULTS)
    return exchange.faults
  })

  server.get('/requests', () =>
    exchange.log.requests.map(({ method, path, status }) => ({ method, path, status })),
  )

  // Read anew each time, so that a tester can switch a feature on while the app runs.
  server.get('/flags', async ({ protocol, host }, reply) => {
    const flags = await readFile(FLAGS_FILE, 'utf8')
    return reply.type('application/json').send(flags.replaceAll('{{site}}', `${protocol}://${host}`))
  })

  serveTexts(server)
  serveChat(server, exchange)
  serveCards(server, exchange)
  serveFundingPages(server, exchange)
  serveEarnPages(server, exchange)
  serveVerificationPages(server, exchange)

  // The player of the explainer videos.
  server.get('/video', (_request, reply) => reply.type('text/html').send(STAKING_VIDEO))

  server.post('/analytics', (request, reply) => {
    events.push(...[request.body].flat())
    events.splice(0, events.length - MOST_EVENTS)
    return reply.code(204).send()
  })
  server.get('/analytics', () => events)

  server.all('/*', (_request, reply) => reply.code(404).send())
}
