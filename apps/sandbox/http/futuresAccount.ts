import type { FastifyInstance, FastifyRequest } from 'fastify'
import { getInverseCommonAssetName } from '@veltra/api/assetNames'
import { NumberValue } from '@veltra/framework/NumberValue'
import type { Account } from '../accounts/demoAccounts'
import type { Exchange } from '../createExchange'
import type { FuturesDesk } from '../futures/createFuturesDesk'
import { FEE_SCHEDULE } from '../futures/feeSchedule'
import { movableOf } from '../futures/movableOf'
import type { FuturesOrder } from '../futures/order'
import { isRecord } from '../isRecord'
import { listExecutions, listOrderEvents, toAccountLog, toPage, type Query } from './futuresHistory'
import { refusal } from './Refusal'

const V4 = '/derivatives/api/v4'

const toOrderRecord = ({ id, contract, terms, executed, openTime }: FuturesOrder) => ({
  orderId: id,
  symbol: contract.symbol,
  side: terms.side,
  quantity: Number(terms.volume),
  filled: executed.toNumber(),
  limitPrice: Number(terms.price2 ?? terms.price ?? 0) || null,
  reduceOnly: terms.isReduceOnly,
  timestamp: new Date(openTime * 1000).toISOString(),
})

/** The part of the futures venue that belongs to its users, who sign in with a key of the exchange. */
export function serveFuturesAccount(server: FastifyInstance, exchange: Exchange): void {
  const { futuresSessions: sessions, futuresOf, seconds } = exchange

  function findAccount({ cookies }: FastifyRequest): Account {
    const account = sessions.find(cookies)
    if (!account) throw refusal(401, 'Auth:Not signed in')
    return account
  }
  const bodyOf = ({ body }: FastifyRequest) => (isRecord(body) ? body : {})

  type Answer = (desk: FuturesDesk, input: { body: Record<string, unknown>; query: Query }) => object
  /** Answers those who have signed in, from their own account. */
  const serve = (method: 'GET' | 'POST' | 'PUT', url: string, answer: Answer) =>
    server.route({
      method,
      url,
      handler: async request =>
        answer(futuresOf(findAccount(request)), { body: bodyOf(request), query: request.query as Query }),
    })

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
    for (const name of Object.keys(request.cookies)) {
      if (name.startsWith('token.access.')) reply.clearCookie(name, { path: '/' })
    }
    return reply.code(204).send()
  })

  // Who accepts the terms has an account from then on.
  server.post(`${V4}/terms-and-conditions/sgb_terms_and_conditions`, request => {
    if (bodyOf(request).response !== true) throw refusal(400, 'Auth:TERMS_NOT_ACCEPTED')
    findAccount(request).futures ??= { trades: [], orders: [] }
    return { result: 'success' }
  })
  serve('POST', '/api/auth/v1/account/activate-veltra-transfers', () => ({ result: 'success' }))
  serve('PUT', `${V4}/ukretailpopup`, () => ({ result: 'success' }))

  // The money itself comes with the exchange's own transfer.
  serve('POST', `${V4}/crossexchangetransfer/in/destination-wallet`, () => ({ result: 'success' }))
  server.post(`${V4}/crossexchangetransfer/out`, request => {
    const account = findAccount(request)
    const { currency, amount } = bodyOf(request)
    const asset = exchange.market.findAsset(getInverseCommonAssetName(String(currency)))
    const wanted = new NumberValue(Number(amount) || 0)
    if (!asset || !wanted.gt(0)) throw refusal(400, 'Funding:INVALID_ARGUMENT')
    if (wanted.gt(movableOf(exchange, account, asset))) throw refusal(400, 'Funding:Insufficient funds')
    exchange.fundingOf(account).takeFromFutures(asset.code, wanted.toString(), seconds())
    return { result: 'success' }
  })

  serve('GET', '/api/history/v3/orders', (desk, { query }) => toPage(listOrderEvents(desk), query))
  serve('GET', '/api/history/v3/executions', (desk, { query }) => toPage(listExecutions(desk), query))
  server.get('/api/history/v3/account-log', request => {
    const account = findAccount(request)
    const { transfers } = exchange.fundingOf(account)
    return { logs: toAccountLog(futuresOf(account), transfers, request.query as Query) }
  })

  /** Orders can still be canceled then. */
  function checkIsOpen(): void {
    const { futures } = exchange.faults
    if (futures === 'maintenance' || futures === 'offline')
      throw refusal(400, 'Service:Market in maintenance')
  }
  serve('POST', `${V4}/sendorder`, (desk, { body }) => {
    checkIsOpen()
    const order = desk.place(body, seconds())
    const record = toOrderRecord(order)
    const isExecuted = order.executed.gt(0)
    return {
      result: 'success',
      orderEvents: [
        isExecuted ? { type: 'EXECUTION', orderPriorExecution: record } : { type: 'PLACE', order: record },
      ],
    }
  })
  serve('PUT', `${V4}/editorder`, (desk, { body }) => {
    checkIsOpen()
    return { result: 'success', status: 'edited', order: toOrderRecord(desk.edit(body, seconds())) }
  })
  serve('POST', `${V4}/cancelorder`, (desk, { body }) => {
    desk.cancel(seconds(), body.order_id ?? '')
    return { status: 'cancelled' }
  })
  serve('POST', `${V4}/cancelallorders`, desk => ({
    cancelled: desk.cancel(seconds()).map(({ id }) => id),
  }))

  serve('POST', `${V4}/initialmargin/maxordersize`, (desk, { body }) =>
    desk.largestOrder(body.symbol, body.limitPrice, seconds()),
  )
  serve('POST', `${V4}/initialmargin`, (desk, { body }) => desk.marginOf(body, seconds()))

  // A market without a preference is secured by the whole account, at the highest leverage.
  serve('GET', `${V4}/leveragepreferences`, ({ leverages }) => ({
    leveragePreferences: Array.from(leverages, ([symbol, maxLeverage]) => ({ symbol, maxLeverage })),
  }))
  serve('PUT', `${V4}/leveragepreferences`, (desk, { query: { symbol = '', maxLeverage } }) => {
    desk.setLeverage(symbol, maxLeverage ? Number(maxLeverage) : undefined, seconds())
    return { result: 'success' }
  })
  serve('GET', `${V4}/pnlpreferences`, ({ pnlCurrencies }) => ({
    preferences: Array.from(pnlCurrencies, ([symbol, pnlCurrency]) => ({ symbol, pnlCurrency })),
  }))
  serve('PUT', `${V4}/pnlpreferences`, (desk, { query: { symbol = '', pnlPreference = 'USD' } }) => {
    desk.pnlCurrencies.set(symbol, pnlPreference)
    return { result: 'success' }
  })

  serve('GET', `${V4}/feeschedules/volumes`, desk => ({
    volumesByFeeSchedule: { [FEE_SCHEDULE.uid]: desk.volume(seconds()) },
  }))
}
