import type { FastifyInstance, FastifyRequest } from 'fastify'
import type { Account } from '../accounts/demoAccounts'
import type { Exchange } from '../createExchange'
import type { FuturesDesk, FuturesOrder } from '../futures/createFuturesDesk'
import { isRecord } from '../isRecord'
import { Refusal, refusal } from './Refusal'

const PAGE = 30

type Query = Partial<Record<string, string>>

type HistoryEntry = { uid: string; timestamp: number; event: object }

const toHistoricOrder = ({ id, symbol, isBuy, size, price, time }: FuturesOrder, filled: number) => ({
  uid: id,
  tradeable: symbol,
  direction: isBuy ? 'Buy' : 'Sell',
  quantity: String(size),
  filled: String(filled),
  limitPrice: String(price),
  orderType: 'Limit',
  reduceOnly: false,
  timestamp: time * 1000,
})

const listOrderEvents = ({ events }: FuturesDesk): HistoryEntry[] =>
  events.map(({ id, time, kind, order }) => ({
    uid: id,
    timestamp: Math.round(time * 1000),
    event: { [kind]: { order: toHistoricOrder(order, 0), reason: 'new_user_order' } },
  }))

const listExecutions = ({ fills, markOf }: FuturesDesk): HistoryEntry[] =>
  fills.map(fill => {
    const timestamp = Math.round(fill.time * 1000)
    const execution = {
      uid: fill.id,
      timestamp,
      quantity: String(fill.size),
      price: String(fill.price),
      markPrice: String(markOf(fill.symbol, fill.time)),
      orderData: { fee: String(fill.fee) },
      order: toHistoricOrder({ ...fill, id: fill.orderId }, fill.size),
    }
    return { uid: fill.id, timestamp, event: { execution: { execution } } }
  })

/** Newest first. The token of the next page is how many entries came before it. */
function toPage(entries: HistoryEntry[], { count, since, continuation_token: token }: Query) {
  const matching = entries
    .filter(({ timestamp }) => timestamp > Number(since ?? 0))
    .toSorted((one, other) => other.timestamp - one.timestamp)
  const start = Number(token ?? 0)
  const end = start + Number(count ?? PAGE)
  const elements = matching.slice(start, end)
  return { elements, len: elements.length, ...(end < matching.length && { continuationToken: String(end) }) }
}

/** The part of the futures venue that belongs to its users, who sign in with a key of the exchange. */
export function serveFuturesAccount(server: FastifyInstance, exchange: Exchange): void {
  const { futuresSessions: sessions, futuresOf } = exchange

  function findAccount({ cookies }: FastifyRequest): Account {
    const account = sessions.find(cookies)
    if (!account) throw refusal(401, 'Auth:Not signed in')
    return account
  }
  const findDesk = (request: FastifyRequest) => futuresOf(findAccount(request))
  const bodyOf = ({ body }: FastifyRequest) => (isRecord(body) ? body : {})

  server.post('/api/auth/v1/sso', (request, reply) => {
    const cookies = sessions.open(bodyOf(request).key)
    if (!cookies) throw refusal(401, 'Auth:Invalid key')
    for (const [name, value = ''] of Object.entries(cookies)) {
      reply.setCookie(name, value, { path: '/', httpOnly: true, sameSite: 'lax' })
    }
    return { result: 'success' }
  })
  server.get('/api/auth/v1/isloggedin', request => ({ result: findAccount(request).username }))
  server.delete('/api/auth/v1/token', (request, reply) => {
    sessions.end(request.cookies)
    return reply.code(204).send()
  })

  server.get<{ Querystring: Query }>('/api/history/v3/orders', request =>
    toPage(listOrderEvents(findDesk(request)), request.query),
  )
  server.get<{ Querystring: Query }>('/api/history/v3/executions', request =>
    toPage(listExecutions(findDesk(request)), request.query),
  )

  server.post('/derivatives/api/v4/cancelorder', request => {
    const { order_id: id = '' } = bodyOf(request)
    if (findDesk(request).cancel(exchange.seconds(), id).length === 0) throw new Refusal(404, [])
    return { status: 'cancelled' }
  })
  server.post('/derivatives/api/v4/cancelallorders', request => ({
    cancelled: findDesk(request)
      .cancel(exchange.seconds())
      .map(({ id }) => id),
  }))

  // A market without a preference is secured by the whole account, at the highest leverage.
  server.get('/derivatives/api/v4/leveragepreferences', request => ({
    leveragePreferences: Array.from(findDesk(request).leverages, ([symbol, maxLeverage]) => ({
      symbol,
      maxLeverage,
    })),
  }))
  server.put<{ Querystring: Query }>('/derivatives/api/v4/leveragepreferences', request => {
    const { symbol = '', maxLeverage } = request.query
    const { leverages } = findDesk(request)
    if (maxLeverage) leverages.set(symbol, Number(maxLeverage))
    else leverages.delete(symbol)
    return { result: 'success' }
  })
  server.get('/derivatives/api/v4/pnlpreferences', request => ({
    preferences: Array.from(findDesk(request).pnlCurrencies, ([symbol, pnlCurrency]) => ({
      symbol,
      pnlCurrency,
    })),
  }))
  server.put<{ Querystring: Query }>('/derivatives/api/v4/pnlpreferences', request => {
    const { symbol = '', pnlPreference = 'USD' } = request.query
    findDesk(request).pnlCurrencies.set(symbol, pnlPreference)
    return { result: 'success' }
  })
}
