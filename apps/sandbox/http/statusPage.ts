/*
 * Reports the state of the exchange as JSON for apps and as a page for people. Both are worked out
 * from the exchange's current faults on each request, so a changed fault shows at the next one.
 * The JSON goes by network outages, the page by the faults that touch each service, and neither
 * looks at the other's.
 */
import type { FastifyInstance } from 'fastify'
import { getCommonAssetName } from '@veltra/api/assetNames'
import type { Exchange } from '../createExchange'
import type { Faults } from '../faults'
import { createPage, PAGE_TYPE } from './page'

/**
 * Also what the page compares each state with to choose its title, so a service that is fine has
 * to return exactly this.
 */
const WORKING = 'Working'

/** What users are told of each service. */
const SERVICES: [name: string, stateOf: (faults: Faults) => string][] = [
  ['Trading', ({ system }) => (system === 'maintenance' ? 'Under maintenance' : WORKING)],
  [
    'Live prices',
    ({ silent, garbled, refuseSockets }) => (silent || garbled || refuseSockets ? 'Disrupted' : WORKING),
  ],
  ['Website and app', ({ delay }) => (delay > 0 ? 'Slower than usual' : WORKING)],
]

/** The ways of each coin, as apps read them: "Tether (USDT) - TRC-20". */
const listNetworks = ({ methods, faults }: Exchange) =>
  methods.flatMap(({ asset, network }) =>
    network
      ? {
          name: `${asset.name} (${getCommonAssetName(asset.code)}) - ${network.name === 'Tron' ? 'TRC-20' : network.name}`,
          status: faults.outages.includes(network.name) ? 'major_outage' : 'operational',
        }
      : [],
  )

/** The page that tells whether the exchange works. */
export async function serveStatusPage(server: FastifyInstance, { exchange }: { exchange: Exchange }) {
  server.get('/api/v2/components.json', () => ({ components: listNetworks(exchange) }))
  server.get('/status', (_request, reply) => {
    const states = SERVICES.map(([name, stateOf]) => [name, stateOf(exchange.faults)])
    // One service in another state is enough to change the title.
    const title = states.every(([, state]) => state === WORKING) ? 'All systems work' : 'Something is amiss'
    // Names and states go in unescaped, as they are fixed texts from `SERVICES`; anything taken
    // from a request would need `escapeHtml`.
    const rows = states.map(([name, state]) => `<dt>${name}</dt><dd>${state}</dd>`).join('\n')
    return reply
      .type(PAGE_TYPE)
      .header('cache-control', 'no-store')
      .send(createPage(title, `<dl>${rows}</dl>`))
  })
}
