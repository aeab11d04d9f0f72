// @vitest-environment node
import { afterAll, beforeAll, describe, expect, it } from 'vitest'
import { solveChallenge } from '../accounts/proofOfWork'
import { createSandbox, type Sandbox } from '../createSandbox'

let sandbox: Sandbox

beforeAll(async () => {
  sandbox = await createSandbox()
})
afterAll(() => sandbox.close())

type Options = { method?: string; headers?: Record<string, string>; body?: object }

async function call(path: string, { method = 'GET', headers = {}, body }: Options = {}) {
  const response = await fetch(`${sandbox.url}/api/internal${path}`, {
    method,
    headers: { ...headers, ...(body && { 'content-type': 'application/json' }) },
    body: body && JSON.stringify(body),
  })
  const text = await response.text()
  const { result, errors = [] } = text ? JSON.parse(text) : {}
  const [error] = errors
  return {
    status: response.status,
    headers: response.headers,
    result,
    error: error && `${error.errorClass}:${error.type}`,
  }
}

async function signIn(username: string, code?: string) {
  const { password } = sandbox.accounts.find(account => account.username === username)!
  const { result } = await call('/session')
  const headers = { 'x-pow': solveChallenge(result.challenge2) }
  const answer = await call('/session', { method: 'POST', headers, body: { username, password, tfa: code } })
  const cookie = answer.headers.get('set-cookie')?.split(';')[0] ?? ''
  return { ...answer, session: { cookie }, auth: answer.headers.get('x-internal-auth') ?? '' }
}

describe('the API', () => {
  it('opens a session for a password with proof of work, and asks for the second factor where there is one', async () => {
    const maya = await signIn('maya')
    expect((await call('/account/settings', { headers: maya.session })).result.username).toBe('maya')
    expect((await signIn('noah')).error).toBe('Auth:Login failed')
    expect((await signIn('noah', '424242')).status).toBe(200)
  })

  it('lets a guarded write through only with the token of its own context, and shows what it changed', async () => {
    const { session, auth } = await signIn('maya')
    const tokenOf = async (context: string) =>
      (await call(`/csrf/${context}`, { headers: { ...session, 'csrf-auth': auth } })).result.csrf_token
    const write = async (token: string) =>
      call('/account/profile', {
        method: 'PUT',
        headers: { ...session, 'x-csrf-token': token },
        body: { city: 'Kiel' },
      })
    expect((await write(await tokenOf('trade'))).error).toBe('General:Invalid CSRF')
    expect((await write(await tokenOf('settingsaccount'))).status).toBe(200)
    expect((await call('/account/profile', { headers: session })).result.city).toBe('Kiel')
  })

  it.each([
    ['an unknown path', '/nothing/here', {}, 404, 'General:Unknown method'],
    ['a missing session', '/account/balance', {}, 401, 'General:No session'],
    [
      'a value that makes no sense',
      '/markets/volatility?interval=often',
      {},
      400,
      'General:Invalid arguments',
    ],
    ['no proof of work', '/session', { method: 'POST', body: {} }, 400, 'General:Invalid arguments'],
    ['a market that is not there', '/markets/NOPE/ticker/history', {}, 404, undefined],
  ])('refuses %s', async (_, path, options, status, error) => {
    expect(await call(path, options)).toMatchObject({ status, error, result: undefined })
  })

  it('splits the path before it decodes it', async () => {
    expect((await call('/markets/BTC%2FUSD/ticker/history?count=3')).result.data).toHaveLength(3)
  })

  it('lets pages of this machine read the session’s headers, and no others', async () => {
    const allowed = async (origin: string) => {
      const { headers } = await call('/slid', { headers: { origin } })
      return [headers.get('access-control-allow-origin'), headers.get('access-control-expose-headers')]
    }
    expect(await allowed('http://localhost:8081')).toEqual([
      'http://localhost:8081',
      'X-Internal-Auth, X-FDT-ID',
    ])
    expect(await allowed('https://localhost.example.com')).toEqual([null, null])
  })

  it('refuses the next request to a path once, when told to', async () => {
    sandbox.setFaults({ refuse: [{ path: '/slid', status: 429, error: 'General:Rate limit exceeded' }] })
    expect((await call('/markets/assets')).status).toBe(200)
    expect(await call('/slid')).toMatchObject({ status: 429, error: 'General:Rate limit exceeded' })
    expect((await call('/slid')).status).toBe(200)
    expect(sandbox.requests.slice(-2).map(({ path, status }) => [path, status])).toEqual([
      ['/slid', 429],
      ['/slid', 200],
    ])
  })

  it('adds up: what an account holds is what its ledger says', async () => {
    const { session } = await signIn('maya')
    const balances = (await call('/account/balance', { headers: session })).result
    const entries = (await call('/ledgers?limit=1000', { headers: session })).result
    for (const { asset, balance } of balances) {
      const own = entries.filter((entry: { asset: string }) => entry.asset === asset)
      const sum = own.reduce(
        (total: number, { amount, fee }: Record<string, string>) => total + +amount! - +fee!,
        0,
      )
      expect(sum).toBeCloseTo(Number(balance), 6)
      expect(Number(balance)).toBeGreaterThanOrEqual(0)
    }
  })
})
