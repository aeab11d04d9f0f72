import { render } from '@testing-library/react'
import { afterAll, beforeAll, beforeEach, describe, expect, it, vi } from 'vitest'
import { getVwebRequestConfig } from '../runtime/requestConfig'
import { startServer } from '../testing/startServer'
import { InternalApiClient } from './InternalApiClient'
import { InternalApiClientProvider, useInternalApiClient } from './InternalApiClientProvider'
import * as classes from './resources'

let server: Awaited<ReturnType<typeof startServer>>
let client: InternalApiClient
const heard = vi.fn()
beforeAll(async () => void (server = await startServer()))
afterAll(() => server.close())
beforeEach(() => {
  server.reset()
  heard.mockClear()
  client = new InternalApiClient({ domain: getVwebRequestConfig()?.domain })
  client.addRequestListener(heard)
})

it('has a resource for each of their classes', () => {
  const names = Object.keys(client).map(name => name.charAt(0).toUpperCase() + name.slice(1))
  expect(names).toEqual(expect.arrayContaining(Object.keys(classes)))
})

it('asks for the value of its token first when it holds none', async () => {
  server.replies['GET /session/expiration'] = { headers: { 'X-Internal-Auth': 'fresh' } }
  await client.account.convertToCorporate()
  expect(server.targets()).toEqual([
    'GET /session/expiration',
    'GET /csrf/settingsaccount',
    'POST /account/profile/convert-to-corporate',
  ])
  expect(server.received[1]?.headers['csrf-auth']).toBe('fresh')
})

it('changes its configuration only when told to', async () => {
  const domain = client.getConfig().domain
  client.getConfig().domain = 'http://elsewhere'
  expect(client.getConfig().domain).toBe(domain)
  await client.pow.getPowChallenge()

  const changed = client.setConfig(config => ({
    ...config,
    requestDefaults: { headers: { 'X-New': 'yes' } },
  }))
  expect(changed.domain).toBe(domain)
  await client.pow.getPowChallenge()
  expect(server.received.map(({ headers }) => headers['x-new'])).toEqual([undefined, 'yes'])
})

describe('what listeners hear', () => {
  it('is each success once, before the caller', async () => {
    const { data, response } = await client.account.readProfile()
    expect(heard).toHaveBeenCalledExactlyOnceWith({
      path: '/account/profile',
      options: { method: 'GET' },
      response,
      data,
    })
  })

  it('is each failure once, with its error', async () => {
    server.replies['GET /account/profile'] = { status: 401, body: '<html>' }
    const error = await client.account.readProfile().catch((reason: unknown) => reason)
    expect(error).toMatchObject({ message: 'Unauthorized', type: 'No session', errorClass: 'General' })
    expect(heard).toHaveBeenCalledOnce()
    expect(heard.mock.lastCall?.[0].error).toBe(error)
  })

  it('is nothing without a reply, or after they leave', async () => {
    server.replies['GET /pow'] = { isLost: true }
    await expect(client.pow.getPowChallenge()).rejects.toThrow(/^Network request failed$/)
    client.deleteRequestListener(heard)
    await client.account.readProfile()
    expect(heard).not.toHaveBeenCalled()
  })
})

describe('the report of a failure', () => {
  const captureMessage = vi.fn()
  const fail = async (ignoreErrors?: () => boolean) => {
    client.setConfig(config => ({ ...config, sentryLogger: { captureMessage, ignoreErrors } }))
    const errors = [{ errorClass: 'API', type: 'Invalid parameter', field: 'password', value: 'hunter2' }]
    server.replies['PUT /account/password/reset'] = {
      status: 400,
      body: { errors },
      headers: { 'x-trace-id': 'T1' },
    }
    const payload = { code: '1', password: 'hunter2', confirm_password: 'hunter2' }
    await expect(client.account.resetPassword(payload as never)).rejects.toThrow('Invalid parameter')
  }
  beforeEach(() => void captureMessage.mockReset())

  it('tells what failed and where, but no password', async () => {
    await fail()
    const [message, report] = captureMessage.mock.lastCall ?? []
    expect(message).toBe('PUT /api/internal/account/password/reset 400 Invalid parameter')
    expect(report.tags).toMatchObject({ apiStatus: 400, apiErrorClass: 'API', apiTraceID: 'T1' })
    expect(JSON.stringify(report)).not.toContain('hunter2')
  })

  it('is not sent for an error that is to be ignored', async () => {
    await fail(() => true)
    expect(captureMessage).not.toHaveBeenCalled()
  })

  it('changes nothing for the caller when it fails', async () => {
    captureMessage.mockImplementation(() => {
      throw new Error('Out of order')
    })
    await fail()
    expect(captureMessage).toHaveBeenCalledOnce()
  })
})

it('offers its client to the screens below, and lets one listener hear of the requests', async () => {
  const [first, second] = [vi.fn(), vi.fn()]
  const seen: InternalApiClient[] = []
  const Screen = () => {
    seen.push(useInternalApiClient())
    return null
  }
  const tree = (onRequest?: typeof first) => (
    <InternalApiClientProvider client={client} onRequest={onRequest}>
      <Screen />
    </InternalApiClientProvider>
  )
  const { rerender, unmount } = render(tree(first))
  expect(seen).toEqual([client])
  rerender(tree(second))
  await client.pow.getPowChallenge()
  unmount()
  await client.pow.getPowChallenge()
  expect(first).not.toHaveBeenCalled()
  expect(second).toHaveBeenCalledOnce()
})
