/*
 * Checks what becomes of a request when the session changes while it is under way, for the three
 * ways to send one: operations, the resource client and the service. A stubbed `fetch` notes each
 * target in `sent` and answers through `reply`, which a test swaps to hold an answer back or to
 * refuse. Requests of a user must end with `SessionEnded`, while market data and sign-ins go on.
 * The last part covers the renewal of a held value that the exchange no longer accepts.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { changeSession, setEndedElsewhere } from '@veltra/framework/session'
import { SessionEnded } from '@veltra/framework/SessionEnded'
import { wasNeverSent } from './csrf'
import { InternalApiService } from './internalApi/InternalApiService'
import { getPairs } from './operations/markets'
import { createOrder, getOpenOrders } from './operations/orders'
import { login } from './operations/sessions'
import { InternalApiClient } from './resourceClient/InternalApiClient'
import { setVwebRequestConfig } from './runtime/requestConfig'
import { addVwebRequestListener } from './runtime/vwebRequest'
import { segmentation } from './segmentation'

const domain = 'https://exchange'
const client = new InternalApiClient({ domain, csrf: { auth: () => 'held' } })
const service = new InternalApiService(domain, { userAgent: '', channelID: 1, deviceType: 1, product: 1 })
/**
 * One spy listens to the operations and to the client, so a single check covers both.
 */
const heard = vi.fn()
addVwebRequestListener({ listener: heard })
client.addRequestListener(heard)

const json = (body: object, status = 200) => new Response(JSON.stringify(body), { status })
const refuse = (type: string) => json({ errors: [{ errorClass: 'General', type }] }, 403)

const sent: string[] = []
/**
 * Looked up at each request, so a test can replace it after the stub is in place.
 */
let reply: (target: string, headers: Record<string, string>) => Response | Promise<Response>
/** Holds all answers back until they are let go. */
const holdAnswers = () => {
  // The promise runs its callback at once, so `letGo` is already the real resolver when it is
  // returned.
  let letGo: (answer: Response) => void = () => undefined
  const answer = new Promise<Response>(resolve => (letGo = resolve))
  reply = () => answer
  return letGo
}

beforeEach(() => {
  // Emptied in place, because the `fetch` stub keeps writing to this same array.
  sent.length = 0
  heard.mockClear()
  reply = () => json({ result: 'OK' })
  setVwebRequestConfig({ config: { domain, segmentation, csrf: { auth: 'held' } } })
  vi.stubGlobal('fetch', async (url: string, { method, headers }: { method: string; headers: never }) => {
    const target = `${method} ${url.replace(`${domain}/api/internal`, '')}`
    sent.push(target)
    return reply(target, headers)
  })
})
afterEach(() => vi.unstubAllGlobals())

const ORDER = {} as Parameters<typeof createOrder>[0]['payload']
const SIGN_IN = {} as Parameters<typeof login>[0]

// Each row gives a read and a change. The change needs a token first, so its first target is a GET
// for that token and not the order itself.
describe.each([
  ['operation', () => getOpenOrders(), () => createOrder({ payload: ORDER })],
  ['resource', () => client.orders.getOpenOrders(), () => client.orders.createOrder(ORDER)],
  ['service', () => service.fetch('/orders/open'), () => service.createScheduledAction('held', {})],
])('a request of the user by %s', (_name, read, change) => {
  it.each([
    ['answer', () => json({ result: 'of Ann' })],
    ['refusal', () => refuse('No session')],
  ])('ends with the session, and its late %s reaches nobody', async (_kind, createAnswer) => {
    const letGo = holdAnswers()
    const request = read()
    // The request has to be out before the session changes, or the test would not cover an answer
    // that comes late.
    await vi.waitFor(() => expect(sent).toHaveLength(1))
    changeSession()
    // The rejection comes while the answer is still held back: the caller doesn't wait for the
    // network.
    await expect(request).rejects.toBeInstanceOf(SessionEnded)
    letGo(createAnswer())
    // A turn of the timer queue lets all pending promise callbacks run, so a late report would
    // have reached `heard` by the next line.
    await new Promise(resolve => setTimeout(resolve))
    expect(heard).not.toHaveBeenCalled()
  })

  it('shows nothing of who has signed in in another tab', async () => {
    const letGo = holdAnswers()
    const request = read()
    await vi.waitFor(() => expect(sent).toHaveLength(1))
    // Here `changeSession` is never called. The request learns only from this check that its
    // session is over, and rejects although the answer was a success.
    setEndedElsewhere(() => true)
    letGo(json({ result: 'of Bob' }))
    await expect(request).rejects.toBeInstanceOf(SessionEnded)
    // `beforeEach` doesn't reset this check, and the tests that follow need a session that still
    // stands.
    setEndedElsewhere(() => false)
  })

  it('changes nothing for the next user', async () => {
    const letGo = holdAnswers()
    const request = change()
    await vi.waitFor(() => expect(sent).toHaveLength(1))
    changeSession()
    // What arrives late is the token. The order that would have used it must not follow, so `sent`
    // ends with the token request alone.
    letGo(json({ result: { csrf_token: 'of Ann' } }))
    await expect(request).rejects.toBeInstanceOf(SessionEnded)
    await new Promise(resolve => setTimeout(resolve))
    expect(sent).toEqual([expect.stringMatching(/^GET \/csrf/)])
  })
})

it('frees the connection of a read with the session, but breaks off no change', async () => {
  const signals: (AbortSignal | undefined)[] = []
  const fetch = async (_url: string, { signal }: RequestInit) => {
    signals.push(signal ?? undefined)
    // Only the first call, the one for the token, is answered. The order and the read stay open
    // until the session ends them.
    return signals.length === 1 ? json({ result: { csrf_token: 'token' } }) : new Promise(() => {})
  }
  vi.stubGlobal('fetch', fetch)
  // The order goes first so that the first `fetch` is the one for its token. With the read first,
  // the token would never arrive and the third signal would never come.
  const requests = [createOrder({ payload: ORDER }), getOpenOrders()]
  await vi.waitFor(() => expect(signals).toHaveLength(3))
  changeSession()
  await Promise.allSettled(requests)
  // Of the three signals (token, order, read) only that of the read is aborted. The order's
  // promise settles too, but its connection is left alone, since the exchange may already be
  // acting on it.
  expect(signals.filter(signal => signal?.aborted)).toHaveLength(1)
})

it.each([
  ['market data', () => getPairs()],
  ['market data by resource', () => client.markets.getPairs()],
  ['a sign-in', () => login(SIGN_IN)],
])('lets %s go on', async (_name, send) => {
  const letGo = holdAnswers()
  const request = send()
  await vi.waitFor(() => expect(sent).toHaveLength(1))
  changeSession()
  // The sign-in gets this list as well: the test only checks that the answer comes through
  // unchanged.
  const markets = [{ name: 'XBTUSD', base_asset: 'XBT', quote_asset: 'USD', websockets_name: 'XBT/USD' }]
  letGo(json({ result: markets }))
  expect((await request).data.result).toEqual(markets)
})

it('tells nobody that an earlier sign-in was refused', async () => {
  const letGo = holdAnswers()
  const request = login(SIGN_IN)
  await vi.waitFor(() => expect(sent).toHaveLength(1))
  changeSession()
  letGo(refuse('No session'))
  await expect(request).rejects.toThrow('No session')
  // The caller still gets the refusal, but the listeners, which serve the present session, don't.
  expect(heard).not.toHaveBeenCalled()
})

describe('after a sign-in in another tab', () => {
  const setUp = (isSameUser: boolean) => {
    setVwebRequestConfig({
      config: { domain, segmentation, csrf: { auth: 'held' }, isSameUser: async () => isSameUser },
    })
    reply = (target, headers) => {
      // The fresh value comes in a header, and the token request is refused until it carries that
      // value.
      if (target === 'GET /session/expiration') {
        return new Response('{}', { headers: { 'X-Internal-Auth': 'fresh' } })
      }
      if (target !== 'GET /csrf/trade') return json({ result: 'OK' })
      return headers['Csrf-Auth'] === 'fresh' ? json({ result: { csrf_token: 'T' } }) : refuse('Invalid CSRF')
    }
  }

  it('renews the held value once, and sends each order once', async () => {
    setUp(true)
    await createOrder({ payload: ORDER })
    await createOrder({ payload: ORDER })
    const order = ['GET /csrf/trade', 'POST /orders']
    // The first order takes four requests: a refused token, the renewal, a new token and the POST.
    // The second takes two, as the fresh value is kept, though each order fetches its own token.
    expect(sent).toEqual(['GET /csrf/trade', 'GET /session/expiration', ...order, ...order])
  })

  it('sends no order to the account of another user', async () => {
    setUp(false)
    const error = await createOrder({ payload: ORDER }).catch((reason: unknown) => reason)
    expect(wasNeverSent(error)).toBe(true)
    // With another user signed in, it stops at the refused token: no renewal and no POST, so the
    // error can truthfully say that nothing was sent.
    expect(sent).toEqual(['GET /csrf/trade'])
    expect(heard).toHaveBeenCalledOnce()
  })
})
