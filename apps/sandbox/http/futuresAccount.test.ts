// @vitest-environment node
import { afterAll, beforeAll, expect, it } from 'vitest'
import { createSandbox, type Sandbox } from '../createSandbox'
import { createUser } from '../testing/createUser'

let sandbox: Sandbox
beforeAll(async () => void (sandbox = await createSandbox()))
afterAll(() => sandbox.close())

it('shows an account at the futures venue only to a session that the exchange has opened, once', async () => {
  const { result } = await (await createUser(sandbox, 'maya')).get('/session/futures')
  const openSession = () =>
    fetch(result.redirect_url, {
      method: 'POST',
      headers: { 'content-type': 'application/json' },
      body: JSON.stringify(result),
    })
  const lines = (await openSession()).headers.getSetCookie()
  expect((await openSession()).status).toBe(401)
  const cookie = lines.map(line => line.split(';')[0]).join('; ')
  const ask = (path: string, headers = {}, method = 'GET') => fetch(sandbox.url + path, { method, headers })

  expect((await ask('/api/auth/v1/isloggedin')).status).toBe(401)
  const history = async (path: string) => (await ask(`/api/history/v3/${path}`, { cookie })).json()
  const first = await history('executions?count=3')
  const rest = await history(`executions?count=3&continuation_token=${first.continuationToken}`)
  expect([first.len, rest.len, rest.continuationToken]).toEqual([3, 1, undefined])

  const { cancelled } = await (await ask('/derivatives/api/v4/cancelallorders', { cookie }, 'POST')).json()
  const [latest] = (await history('orders?count=1')).elements
  expect(latest.event.OrderCancelled.order.uid).toBe(cancelled[0])
  await ask('/api/auth/v1/token', { cookie }, 'DELETE')
  expect((await ask('/api/auth/v1/isloggedin', { cookie })).status).toBe(401)
})
