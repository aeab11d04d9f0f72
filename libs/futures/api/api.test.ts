import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { getFuturesApiSession } from '@veltra/api/operations/sessions'
import { changeSession, setEndedElsewhere } from '@veltra/framework/session'
import { FuturesApiService } from './FuturesApiService'
import { getErrorKey } from './getErrorKey'

const session = vi.hoisted(() => ({
  metadata: {} as Record<string, string>,
  cookies: {} as Record<string, string>,
}))
vi.mock('@veltra/authentication/sessionService', () => ({
  sessionService: {
    getMetadataKey: async (key: string) => session.metadata[key],
    setMultipleMetadataKey: async (values: object) => void Object.assign(session.metadata, values),
  },
}))
/** As on a phone, where the HTTP stack shares its cookies with the app. */
vi.mock('@veltra/platform/cookieStore', () => ({
  cookieStore: {
    isReadable: true,
    read: async (_origin: string, name: string) => session.cookies[name],
    write: async (_origin: string, name: string, value: string) => void (session.cookies[name] = value),
    clear: async (_origin: string, name: string) => void delete session.cookies[name],
  },
}))

vi.mock('@veltra/api/operations/sessions', () => ({ getFuturesApiSession: vi.fn() }))

const COOKIES = { 'token.access.payload': 'P', 'token.access.signature': 'S' }
const METADATA = { futuresSessionPayload: 'P', futuresSessionSignature: 'S' }
const SIGN_ON = { redirect_url: 'https://futures.test/sso', key: 'K', expires: 1 }

const server = vi.fn<typeof fetch>()
const answer =
  (body: object, status = 200) =>
  async () =>
    new Response(JSON.stringify(body), { status })
const create = () =>
  new FuturesApiService('https://futures.test', { channelId: 2, deviceType: 2, productId: 3 })

beforeEach(() => {
  session.metadata = {}
  session.cookies = {}
  server.mockReset()
  vi.stubGlobal('fetch', server)
})
afterEach(() => void vi.unstubAllGlobals())

it('keeps the session that a sign-on has opened, and brings it back after a restart', async () => {
  server.mockImplementation(async () => {
    Object.assign(session.cookies, COOKIES)
    return Response.json({ result: 'success' })
  })
  await create().sso(SIGN_ON)
  expect(session.metadata).toEqual(METADATA)
  session.cookies = {}
  await create().restoreSession()
  expect(session.cookies).toEqual(COOKIES)
})

it.each([
  ['lists errors', answer({ errors: ['no'] })],
  ['sets no cookies', answer({ result: 'success' })],
  ['is refused', answer({}, 401)],
])('has no session after a sign-on that %s', async (_title, reply) => {
  server.mockImplementation(reply)
  await expect(create().sso(SIGN_ON)).rejects.toThrow()
  expect(session.metadata).toEqual({})
})

it('ends the session here at once, and at the venue before anybody else gets in', async () => {
  Object.assign(session.cookies, COOKIES)
  session.metadata = { ...METADATA }
  let isOffline = true
  const steps: string[] = []
  server.mockImplementation(async (url, options) => {
    if (isOffline) throw new TypeError('lost')
    steps.push(`${options?.method} ${String(url)} with ${Object.values(session.cookies).join()}`)
    return Response.json({ errors: ['later'] })
  })
  const client = create()
  await expect(client.signOut()).rejects.toThrow('Network request failed')
  expect(session.cookies).toEqual({})
  expect(session.metadata).toEqual({ futuresSessionPayload: '', futuresSessionSignature: '' })

  isOffline = false
  await expect(client.sso(SIGN_ON)).rejects.toThrow()
  expect(steps).toEqual([
    'DELETE https://futures.test/api/auth/v1/token with P,S',
    'POST https://futures.test/sso with ',
  ])
})

it('gives the answers to one user to no other', async () => {
  let reply = (_response: Response) => {}
  server.mockReturnValue(new Promise(resolve => (reply = resolve)))
  const orders = create().getOrders({ count: 1 })
  changeSession()
  reply(Response.json({ elements: [] }))
  await expect(orders).rejects.toThrow('session')
})

it('asks nothing for the user of before once another has signed in elsewhere', async () => {
  setEndedElsewhere(() => true)
  await expect(create().cancelOrder({ order_id: 'A' })).rejects.toThrow('session')
  setEndedElsewhere(() => false)
  expect(server).not.toHaveBeenCalled()
})

describe('when the venue has ended its session', () => {
  const setUp = () => {
    vi.mocked(getFuturesApiSession).mockResolvedValue({ data: { result: SIGN_ON } } as never)
    const asked: string[] = []
    server.mockImplementation(async url => {
      const path = String(url).split('/').at(-1) ?? ''
      asked.push(path)
      if (path === 'sso') session.cookies = { ...COOKIES }
      const isRefused = path !== 'sso' && !session.cookies['token.access.payload']
      return Response.json({}, { status: isRefused ? 401 : 200 })
    })
    return asked
  }

  it('begins a new one for all requests, and sends each of them again', async () => {
    const asked = setUp()
    session.metadata = { ...METADATA }
    const client = create()
    await Promise.all([client.cancelOrder({ order_id: 'A' }), client.cancelAllOrders()])
    const orders = ['cancelorder', 'cancelallorders']
    expect(asked).toEqual([...orders, 'sso', ...orders])
  })

  it('lets nobody in who had none', async () => {
    const asked = setUp()
    const error = await create()
      .cancelOrder({ order_id: 'A' })
      .catch((thrown: unknown) => thrown)
    expect(getErrorKey(error)).toBe('SESSION_OVER')
    expect(asked).toEqual(['cancelorder'])
  })
})

it('gives the markets and orders that can be read, and no list for an empty one', async () => {
  session.metadata = { ...METADATA }
  session.cookies = { ...COOKIES }
  const client = create()
  server.mockImplementationOnce(answer({ instruments: [{ tickSize: 1 }, null, { symbol: 'PF_XBTUSD' }] }))
  expect(await client.getFuturesInstruments()).toEqual([{ symbol: 'PF_XBTUSD' }])
  server.mockImplementationOnce(answer({ elements: [{ event: null }, { uid: 'A' }], continuationToken: 'B' }))
  expect(await client.getOrders({})).toEqual({ elements: [{ uid: 'A' }], continuationToken: 'B' })
  server.mockImplementation(answer({ leveragePreferences: null }))
  expect(await client.getLeveragePreferences()).toEqual({ leveragePreferences: [] })
  expect(await client.getTradesHistory()).toEqual({ elements: [] })
})

it('takes no cancellation for done whose answer lists errors', async () => {
  server.mockImplementation(answer({ errors: [{ message: 'ORDER_NOT_FOUND' }] }))
  await expect(create().cancelOrder({ order_id: 'A' })).rejects.toThrow('ORDER_NOT_FOUND')
  await expect(create().cancelAllOrders()).rejects.toThrow('ORDER_NOT_FOUND')
})

it('cancels nothing without the name of an order', async () => {
  await expect(create().cancelOrder({})).rejects.toThrow('Must supply either')
  expect(server).not.toHaveBeenCalled()
})
