// @vitest-environment node
import { afterAll, beforeAll, expect, it, vi } from 'vitest'
import { createSandbox, type Sandbox } from '../createSandbox'
import { createUser } from '../testing/createUser'

let sandbox: Sandbox
beforeAll(async () => void (sandbox = await createSandbox()))
afterAll(() => sandbox.close())

type User = Awaited<ReturnType<typeof createUser>>

/** Asks the exchange for a key, which opens a session at the venue. */
async function getKey(user: User) {
  const { result } = await user.get('/session/futures')
  return () =>
    fetch(result.redirect_url, {
      method: 'POST',
      headers: { 'content-type': 'application/json' },
      body: JSON.stringify(result),
    })
}

const cookieOf = (response: Response) =>
  response.headers
    .getSetCookie()
    .map(line => line.split(';')[0])
    .join('; ')

it('shows an account at the futures venue only to a session that the exchange has opened, once', async () => {
  const openSession = await getKey(await createUser(sandbox, 'maya'))
  const cookie = cookieOf(await openSession())
  expect((await openSession()).status).toBe(401)
  const ask = (path: string, headers = {}, method = 'GET') => fetch(sandbox.url + path, { method, headers })

  expect((await ask('/api/auth/v1/isloggedin')).status).toBe(401)
  const history = async (path: string) => (await ask(`/api/history/v3/${path}`, { cookie })).json()
  const first = await history('executions?count=3')
  const rest = await history(`executions?count=3&continuation_token=${first.continuationToken}`)
  expect([first.len, rest.len, rest.continuationToken]).toEqual([3, 1, undefined])

  const before = await history('orders?count=1')
  const { cancelled } = await (await ask('/derivatives/api/v4/cancelallorders', { cookie }, 'POST')).json()
  const [latest] = (await history('orders?count=1')).elements
  expect(latest.event.OrderCancelled.order.uid).toBe(cancelled[0])
  const next = await history(`orders?count=1&continuation_token=${before.continuationToken}`)
  expect(next.elements[0].uid).not.toBe(before.elements[0].uid)
  await ask('/api/auth/v1/token', { cookie }, 'DELETE')
  expect((await ask('/api/auth/v1/isloggedin', { cookie })).status).toBe(401)
})

it('tells of an order late, also in a history that nobody has read before', async () => {
  const cookie = cookieOf(await (await getKey(await createUser(sandbox, 'maya')))())
  const findLatest = async () => {
    const response = await fetch(`${sandbox.url}/api/history/v3/orders?count=1`, { headers: { cookie } })
    return (await response.json()).elements[0]?.event.OrderPlaced?.order.quantity
  }
  sandbox.setFaults({ lag: 300 })
  await fetch(`${sandbox.url}/derivatives/api/v4/sendorder`, {
    method: 'POST',
    headers: { cookie, 'content-type': 'application/json' },
    body: JSON.stringify({
      symbol: 'PF_XBTUSD',
      side: 'buy',
      orderType: 'limit',
      size: 0.0123,
      limitPrice: 1000,
    }),
  })
  sandbox.setFaults({ lag: 0 })
  expect(await findLatest()).not.toBe('0.0123')
  await vi.waitFor(async () => expect(await findLatest()).toBe('0.0123'))
})

it('gives money back to the spot wallet, as far as no position needs it', async () => {
  const maya = await createUser(sandbox, 'maya')
  const cookie = cookieOf(await (await getKey(maya))())
  const take = async (amount: string) => {
    const response = await fetch(`${sandbox.url}/derivatives/api/v4/crossexchangetransfer/out`, {
      method: 'POST',
      headers: { cookie, 'content-type': 'application/json' },
      body: JSON.stringify({ currency: 'USD', amount, sourceWallet: 'flex' }),
    })
    return response.text()
  }
  const held = async () => Number((await maya.get('/wallets/balances')).result.spot.USD)
  const before = await held()
  expect(await take('100')).toBe('{"result":"success"}')
  expect(await take('100000')).toBe('Insufficient funds')
  expect((await held()) - before).toBeCloseTo(100)
  const [latest] = (await maya.get('/wallets/transfer/futures/statuses')).result
  expect(latest).toMatchObject({ direction: 'FuturesToSpot', amount: '100' })
  const history = await fetch(`${sandbox.url}/api/history/v3/account-log`, { headers: { cookie } })
  const [entry] = (await history.json()).logs
  expect(entry.info).toBe('cross-exchange transfer')
  expect(entry.new_balance - entry.old_balance).toBeCloseTo(-100)
})
