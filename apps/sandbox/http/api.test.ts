// @vitest-environment node
import { afterAll, beforeAll, describe, expect, it } from 'vitest'
import { createSandbox, type Sandbox } from '../createSandbox'
import { createUser, send, work, type SendOptions } from '../testing/createUser'

/**
 * Shared by all tests here, so what one of them writes is still there for the next.
 */
let sandbox: Sandbox

beforeAll(async () => {
  sandbox = await createSandbox()
})
afterAll(() => sandbox.close())

/**
 * Sends without a session, unlike the users that `createUser` logs in.
 */
const call = (path: string, options?: SendOptions) => send(sandbox, path, options)

describe('the API', () => {
  it('opens a session for a password with proof of work, and asks for the second factor where there is one', async () => {
    const maya = await createUser(sandbox, 'maya')
    expect((await maya.get('/account/settings')).result.username).toBe('maya')
    // Logs in anew each time and gives back only the error, so undefined means that the login
    // worked.
    const noah = async (tfa?: string, tfa_id?: string) =>
      (await createUser(sandbox, 'noah', { tfa, tfa_id })).answer.error
    expect(await noah()).toBe('Auth:Login failed')
    expect(await noah(sandbox.codeOf('noah'))).toBeUndefined()

    const { username, password, secondFactors } = sandbox.accounts[1]!
    const body = { username, password }
    const headers = await work(sandbox)
    // The right password alone does not open a session here: the answer names the second factors,
    // each with the id under which it has to be sent.
    const { result } = await call('/account/settings/tfa', { method: 'POST', headers, body })
    expect(result).toMatchObject({ type: 'google_auth_totp', main: { options: [{}, { type: 'password' }] } })
    // The password is right but sent under the id of another factor, and so it is refused. The id
    // decides what the value is compared with.
    expect(await noah(secondFactors?.password, result.main.options[0].id)).toBe('Auth:Login failed')
    expect(await noah(secondFactors?.password, result.main.options[1].id)).toBeUndefined()
    // The master key takes the place of the usual factor, under an id from `secret` and not from
    // `main`.
    expect(await noah(secondFactors?.masterKey, result.secret.options[0].id)).toBeUndefined()
  })

  it('lets a guarded write through only with the token of its own context, and shows what it changed', async () => {
    const { ask, get } = await createUser(sandbox, 'maya')
    const write = async (csrf?: string) => ask('PUT', '/account/profile', { city: 'Kiel' }, csrf)
    expect((await write()).error).toBe('General:Invalid CSRF')
    // A token is good only for the context it was made for: the one for trading doesn't open the
    // settings.
    expect((await write('trade')).error).toBe('General:Invalid CSRF')
    expect((await write('settingsaccount')).status).toBe(200)
    expect((await get('/account/profile')).result.city).toBe('Kiel')
  })

  // The columns are the path, the options, the status and the error. The market that isn't there
  // gives a 404 without error items, so its error is undefined, while an unknown path names one.
  it.each([
    ['an unknown path', '/nothing/here', {}, 404, 'General:Unknown method'],
    ['a missing session', '/account/balance', {}, 401, 'General:No session'],
    [
      'a value that makes no sense',
      '/markets/volatility?interval=often',
      {},
      400,
      'General:Invalid arguments:interval',
    ],
    ['no proof of work', '/session', { method: 'POST', body: {} }, 400, 'General:Invalid arguments:x-pow'],
    ['a market that is not there', '/markets/NOPE/ticker/history', {}, 404, undefined],
  ])('refuses %s', async (_, path, options, status, error) => {
    expect(await call(path, options)).toMatchObject({ status, error, result: undefined })
  })

  it('splits the path before it decodes it', async () => {
    // If the path were decoded first, BTC%2FUSD would fall into two segments and match no market.
    expect((await call('/markets/BTC%2FUSD/ticker/history?count=3')).result.data).toHaveLength(3)
  })

  it('lets pages of this machine read the session’s headers, and no others', async () => {
    const allowed = async (origin: string) => {
      const { headers } = await call('/slid', { headers: { origin } })
      return [headers.get('access-control-allow-origin'), headers.get('access-control-expose-headers')]
    }
    // The browser hides these headers from a page of another origin unless they are named here.
    expect(await allowed('http://localhost:8081')).toEqual([
      'http://localhost:8081',
      'X-Internal-Auth, X-FDT-ID',
    ])
    // The host only begins with localhost, so a check of the beginning alone would let it in.
    expect((await allowed('https://localhost.example.com'))[0]).toBeNull()
  })

  it('lets pages of this machine ask for the answers of the support chat', async () => {
    const headers = { origin: 'http://localhost:8081', 'access-control-request-method': 'GET' }
    // This is the preflight that a browser sends by itself before a request with an Authorization
    // header; without the permission the real request would never go out.
    const { headers: allowed } = await fetch(`${sandbox.url}/sandbox/chat`, { method: 'OPTIONS', headers })
    expect(allowed.get('access-control-allow-headers')).toContain('Authorization')
  })

  it('refuses the next request to a path once, when told to', async () => {
    sandbox.setFaults({ refuse: [{ path: '/slid', status: 429, error: 'General:Rate limit exceeded' }] })
    // A request to another path passes and must not use up the fault.
    expect((await call('/markets/assets')).status).toBe(200)
    expect(await call('/slid')).toMatchObject({ status: 429, error: 'General:Rate limit exceeded' })
    expect((await call('/slid')).status).toBe(200)
    // The refused request is recorded as well, with the status that it got.
    expect(sandbox.requests.slice(-2).map(({ path, status }) => [path, status])).toEqual([
      ['/slid', 429],
      ['/slid', 200],
    ])
  })

  it('loses an answer once, when told to, but does what it was asked', async () => {
    const maya = await createUser(sandbox, 'maya')
    const rename = (city: string) => maya.ask('PUT', '/account/profile', { city }, 'settingsaccount')
    sandbox.setFaults({ lose: [{ path: '/account/profile', method: 'PUT' }] })
    // The connection breaks instead of giving a status, so the client can't tell whether its
    // change was made. The next read shows that it was.
    await expect(rename('Bremen')).rejects.toThrow()
    expect((await maya.get('/account/profile')).result.city).toBe('Bremen')
    // The fault is used up by the first request, so the same call now gets its answer.
    expect((await rename('Kiel')).status).toBe(200)
  })

  it('adds up: what an account holds is what its ledger says', async () => {
    const maya = await createUser(sandbox, 'maya')
    const balances = (await maya.get('/account/balance')).result
    // The limit has to cover the whole ledger, since a missing entry would make the sums wrong.
    const entries = (await maya.get('/ledgers?limit=1000')).result
    for (const { asset, balance } of balances) {
      const own = entries.filter((entry: { asset: string }) => entry.asset === asset)
      // Amounts and fees come as texts and are turned into numbers. The fee is taken off in the
      // entry's own asset: an amount of 5 with a fee of 0.1 adds 4.9.
      const sum = own.reduce(
        (total: number, { amount, fee }: Record<string, string>) => total + +amount! - +fee!,
        0,
      )
      // Compared to six decimals, because adding plain numbers leaves small rounding errors.
      expect(sum).toBeCloseTo(Number(balance), 6)
      expect(Number(balance)).toBeGreaterThanOrEqual(0)
    }
  })
})
