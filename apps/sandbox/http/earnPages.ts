import type { FastifyInstance } from 'fastify'
import type { Exchange } from '../createExchange'
import { isRecord } from '../isRecord'
import { createPage, PAGE_TYPE } from './page'

const DAY = 86_400
const MOST_DAYS = 366
const SPANS = { 'A day': 1, 'A week': 7, 'A month': 30 }

const PAGE = createPage(
  'Turn the clock of earning on',
  `<p>What is staked or allocated bonds, earns, is paid and comes back as if so much time had passed.</p>
  <form>
    ${Object.entries(SPANS)
      .map(([name, days]) => `<button value="${days}">${name}</button>`)
      .join('\n')}
    <output></output>
  </form>
  <script>
    document.forms[0].onsubmit = async event => {
      event.preventDefault()
      const body = JSON.stringify({ days: Number(event.submitter.value) })
      const headers = { 'content-type': 'application/json' }
      await fetch('/sandbox/earn', { method: 'POST', headers, body })
      document.querySelector('output').textContent = event.submitter.textContent + ' has passed.'
    }
  </script>`,
)

/**
 * Lets all accounts live to see what they earn.
 *
 *   curl localhost:8080/sandbox/earn --json '{"days":7}'
 */
export function serveEarnPages(server: FastifyInstance, exchange: Exchange): void {
  server.get('/earn', (_request, reply) => reply.type(PAGE_TYPE).send(PAGE))

  server.post('/earn', ({ body }, reply) => {
    const days = Number(isRecord(body) && body.days)
    if (!(days > 0 && days <= MOST_DAYS)) {
      return reply.code(400).send({ error: `"days" has to be a number up to ${MOST_DAYS}.` })
    }
    for (const account of exchange.accounts) {
      exchange.earnOf(account).turnOn(days * DAY, exchange.seconds())
    }
    return { days }
  })
}
