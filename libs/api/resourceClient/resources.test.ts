import { afterAll, beforeAll, beforeEach, expect, it, vi } from 'vitest'
import { getVwebRequestConfig } from '../runtime/requestConfig'
import { startServer } from '../testing/startServer'
import { CsrfContextId } from './CsrfContextId'
import { InternalApiClient } from './InternalApiClient'

const body = { a: '1' }

let server: Awaited<ReturnType<typeof startServer>>
let client: InternalApiClient
beforeAll(async () => void (server = await startServer()))
afterAll(() => server.close())
beforeEach(() => {
  server.reset()
  client = new InternalApiClient({ domain: getVwebRequestConfig()?.domain, csrf: { auth: () => 'held' } })
})

interface Sent {
  /** Whose token the request carries. */
  guard?: string
  /** Sent as JSON. */
  body?: object
}
type Case = [target: string, request: (api: InternalApiClient) => Promise<unknown>, sent?: Sent]

const cases: Case[] = [
  ['DELETE /orders/OX%2F1', api => api.orders.cancelOrder('OX/1', { otp: '1' }), { body: { otp: '1' } }],
  ['GET /orders/OX1?trades=true', api => api.orders.readOrder({ orderId: 'OX1', trades: true })],
  ['GET /orders/open', api => api.orders.getOpenOrders()],
  ['POST /orders/batch', api => api.orders.createOrderBatch(body), { guard: 'trade', body }],
  ['PUT /trades/ptl/Q1', api => api.trades.executePtlQuote('Q1', body), { guard: 'ptl', body }],
  ['PUT /otc/quotes/7', api => api.otc.updateOtcQuote(7, body), { guard: 'otc', body }],
  [
    'GET /consumer-scheduler/scheduled-actions/S1?from=2&to=3',
    api => api.consumerScheduler.getScheduledAction({ id: 'S1', to: 3, from: 2 }),
  ],

  ['GET /markets/XBTUSD/spreads', api => api.markets.getPairSpreads({ pair: 'XBTUSD' })],
  ['GET /markets/XBT%2FUSD/ticker', api => api.markets.getPairTicker('XBT/USD')],

  ['GET /csrf/trade', api => api.csrf.getCsrfToken(CsrfContextId.Trade)],
  ['POST /session/activity', api => api.session.sessionActivity(), { guard: 'sessionextend' }],
  ['DELETE /session', api => api.session.logout()],
  ['DELETE /sessions/S1', api => api.sessions.deleteSession('S1')],
  ['POST /users/token', api => api.users.getUserToken(body), { guard: 'subaccounts', body }],
  ['PUT /account/profile', api => api.account.updateProfile(body), { guard: 'settingsaccount', body }],
  ['GET /account/au10tix-token', api => api.account.getAu10TixToken()],
  [
    'DELETE /account/settings/mfa/main/F1',
    api => api.account.removeTwoFactorConfiguration('main', 'F1', { step_up: 'T' }),
    { guard: 'securitytfa', body: { step_up: 'T' } },
  ],
  ['POST /challenge/tfa/account/main', api => api.challenge.createTfaChallenge('main')],
  ['DELETE /devices?include_current=true', api => api.devices.revokeAllDevices({ include_current: true })],
  [
    'DELETE /contact-lists/friends/contacts/C1',
    api => api.contactLists.removeContactFromAddressBook('friends', 'C1'),
    { guard: 'addressbook' },
  ],
  ['GET /basel/US:NY', api => api.basel.getBaselRisk('US:NY')],

  [
    'DELETE /deposits/plaid/I1?asset=USD',
    api => api.deposits.deletePlaidAccount({ itemId: 'I1', asset: 'USD' }),
    { guard: 'deposit' },
  ],
  ['DELETE /withdrawals/W1?now=true', api => api.withdrawals.cancelWithdrawal({ refId: 'W1', now: true })],
  [
    'GET /withdrawals/decode/XBT/Lightning/lnbc1',
    api => api.withdrawals.decodeWithdrawalRequest('currency', 'XBT', 'Lightning', 'lnbc1'),
  ],
  ['GET /custody/vaults/V1/assets/balances', api => api.custody.listCustodyAssetsBalances({ id: 'V1' })],
  ['PUT /custody/vaults', api => api.custody.listCustodyVaults(body), { body }],
  ['POST /nft/token/N1/add-web3-asset', api => api.nft.addWeb3Asset('N1'), { guard: 'nft' }],
  ['PUT /exports/E1/cancel', api => api.exports.cancelHistoryExports('E1'), { guard: 'history_export' }],
  ['DELETE /email/subscription', api => api.email.emailUnsubscribe(body), { body }],
]

it.each(cases)('%s', async (target, request, sent = {}) => {
  await request(client)
  expect(server.targets()).toEqual([...(sent.guard ? [`GET /csrf/${sent.guard}`] : []), target])
  const last = server.received.at(-1)
  expect(last?.body).toBe(sent.body ? JSON.stringify(sent.body) : '')
  expect(last?.headers['content-type']).toBe(sent.body ? 'application/json' : undefined)
})

it('refuses a path value that would lead to another operation', async () => {
  await expect(client.orders.cancelOrder('', {})).rejects.toThrow("can't be called with this orderId")
  expect(server.received).toEqual([])
})

it('uploads a document as a form', async () => {
  // Node's own: its fetch sends none of jsdom's.
  const { constructor } = await new Response(new URLSearchParams()).formData()
  vi.stubGlobal('FormData', constructor)
  await client.documents.uploadDocument({ type: 'id', method: 2 })
  expect(server.targets()).toEqual(['GET /csrf/document_manager', 'POST /documents'])
  expect(server.received[1]?.headers['content-type']).toMatch(/^multipart\/form-data; ?boundary=/)
  expect(server.received[1]?.body).toMatch(/name="type"\s+id\s[^]*name="method"\s+2\s/)
})

it('downloads a report in whatever form it has', async () => {
  server.replies['GET /reports/R1'] = { body: 'a;b' }
  expect((await client.reports.downloadReport('R1')).data).toBeUndefined()
  const parseResponseData = (response: Response) => response.text()
  expect((await client.reports.downloadReport('R1', { parseResponseData })).data).toBe('a;b')

  server.replies['GET /reports/R2'] = { status: 404, body: { errors: [{ msg: 'Gone' }] } }
  await expect(client.reports.downloadReport('R2')).rejects.toMatchObject({ type: 'Not found' })
})

it('lets a caller change all but whose token a request carries', async () => {
  server.replies['GET /csrf/trade'] = { body: { result: { csrf_token: 'T1' } } }
  const { createOrderBatch } = client.orders
  await createOrderBatch(body, {
    method: 'DELETE',
    headers: { 'X-Own': 'yes' },
    csrf: { auth: 'own', contextId: CsrfContextId.Withdraw },
  })
  const [token, request] = server.received
  expect(server.targets()).toEqual(['GET /csrf/trade', 'DELETE /orders/batch'])
  expect(token?.headers['csrf-auth']).toBe('own')
  expect(request?.headers).toMatchObject({ 'x-csrf-token': 'T1', 'x-own': 'yes' })
})

it('survives an await and a log of a resource', async () => {
  expect(await client.orders).toBe(client.orders)
  expect(JSON.stringify(client.orders)).toBe('{"iApiHttpClient":{}}')
  expect(server.received).toEqual([])
})

it('does not compile with wrong arguments', () => {
  // The types are what is tested; nothing here runs.
  void (() => {
    // @ts-expect-error the order's id is missing
    void client.orders.cancelOrder({ otp: '1' })
    // @ts-expect-error the id belongs into one record with the query
    void client.orders.readOrder('OX1')
    // @ts-expect-error an order needs its fields
    void client.orders.createOrder({ pair: 'XBTUSD' })
    // @ts-expect-error this operation takes no query
    void client.markets.getPairTicker('XBTUSD', { limit: 1 })
    // @ts-expect-error no such operation
    void client.orders.getDeposits()
  })
})
