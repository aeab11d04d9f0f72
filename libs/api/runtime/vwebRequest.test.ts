import { inspect } from 'node:util'
import { afterAll, beforeAll, beforeEach, describe, expect, it, vi } from 'vitest'
import { cancelOrder, createOrder, editOrder, getOpenOrders } from '../operations/orders'
import { getCountryInfo } from '../operations/locale'
import { login } from '../operations/sessions'
import { SEGMENTATION } from '../segmentation'
import { startServer } from '../testing/startServer'
import { isVwebRequestError } from './VwebRequestError'
import { addVwebRequestListener } from './vwebRequest'

const ORDER = {
  pair: 'XBTUSD',
  direction: 'buy',
  order_type: 'market',
  volume: '0.1',
  volume_in_quote: false,
  fee_in_base: false,
  fee_in_quote: true,
} as const

const isChangeSent = (targets: string[]) => targets.some(target => !target.startsWith('GET'))

let server: Awaited<ReturnType<typeof startServer>>
const heard = vi.fn()
const failureOf = (request: Promise<unknown>) =>
  request.then(
    () => undefined,
    (error: unknown) => error as Error,
  )

it('names the path when nobody has said where the exchange is', async () => {
  await expect(getOpenOrders()).rejects.toThrow('No config found for vweb request: /orders/open')
})

describe('with an exchange', () => {
  beforeAll(async () => {
    server = await startServer()
    addVwebRequestListener({ listener: heard })
  })
  afterAll(() => server.close())
  beforeEach(() => {
    server.reset({ csrf: { auth: 'held' }, requestDefaults: { headers: { 'X-Default': 'yes' } } })
    heard.mockClear()
  })

  it('fetches a token with the held value for each order, and sends the order once', async () => {
    server.replies['GET /csrf/trade'] = { body: { result: { csrf_token: 'T1' } } }
    const { data, request } = await createOrder({ payload: ORDER })

    expect(data.result).toBe('OK')
    expect(request.pathParams).toEqual({})
    expect(server.targets()).toEqual(['GET /csrf/trade', 'POST /orders'])
    const [token, order] = server.received
    expect(token?.headers).toMatchObject({ 'csrf-auth': 'held', 'x-default': 'yes' })
    expect(JSON.parse(order?.body ?? '')).toEqual(ORDER)
    expect(order?.headers).toMatchObject({
      'content-type': 'application/json',
      'x-csrf-token': 'T1',
      'x-vorigin': '60g2',
      'x-default': 'yes',
    })
  })

  it('sends a change without headers that an exchange on another origin may not allow', async () => {
    server.replies['GET /csrf/trade'] = { body: { result: { csrf_token: 'T1' } } }
    await createOrder({ payload: ORDER })
    const own = Object.keys(server.received.at(-1)!.headers).filter(name =>
      /^(x-|idem|content-type)/.test(name),
    )
    expect(own.sort()).toEqual(['content-type', 'x-csrf-token', 'x-default', 'x-vorigin'])
  })

  it('asks for the value first when none is held', async () => {
    server.reset()
    server.replies['GET /session/expiration'] = { headers: { 'X-Internal-Auth': 'fresh' } }
    server.replies['GET /csrf/trade'] = { body: { result: { csrf_token: 'T2' } } }
    await createOrder({ payload: ORDER })
    expect(server.targets()).toEqual(['GET /session/expiration', 'GET /csrf/trade', 'POST /orders'])
    expect(server.received[1]?.headers['csrf-auth']).toBe('fresh')
  })

  it('sends no order when the token is refused', async () => {
    const errors = [{ severity: 'E', errorClass: 'General', type: 'No session' }]
    server.replies['GET /csrf/trade'] = { status: 401, body: { errors } }
    const error = await failureOf(createOrder({ payload: ORDER }))
    expect(isVwebRequestError(error) && error.vwebErrors).toEqual(errors)
    expect(isChangeSent(server.targets())).toBe(false)
  })

  it('uses the token that a request brings, and asks for none without a context', async () => {
    const options = { headers: { 'x-csrf-token': 'own' } }
    const order = { path: { orderId: 'OX/1' }, payload: {} }
    await createOrder({ payload: ORDER, options })
    await cancelOrder({ ...order, options })
    await cancelOrder(order)
    expect(server.targets()).toEqual(['POST /orders', 'DELETE /orders/OX%2F1', 'DELETE /orders/OX%2F1'])
    expect(server.received.map(({ headers }) => headers['x-csrf-token'])).toEqual(['own', 'own', undefined])
  })

  it('keeps channel, device and product when a request names its feature', async () => {
    const { SpotTrading } = SEGMENTATION.Feature
    await getOpenOrders({ config: { segmentation: { feature: SpotTrading } } })
    expect(server.received[0]?.headers['x-vorigin']).toBe('1060g2')
  })

  it.each([
    ['a success', 200, { result: { a: 1 } }, undefined],
    ['a success with a warning', 200, { result: 1, errors: [{ severity: 'W', msg: 'Careful' }] }, undefined],
    ['an error beside a result', 200, { result: 1, errors: [{ msg: 'Sorry', type: 'Failed' }] }, 'Sorry'],
    ['an error of no severity', 200, { result: 1, errors: [{ severity: null, msg: 'Sorry' }] }, 'Sorry'],
    ['an error without a message', 400, { errors: [{ severity: 'E', type: 'Bad data' }] }, 'Bad data'],
    ['a gateway page', 503, '<html>', 'Service Unavailable'],
    ['something that is not there', 404, '', '404 Not Found'],
    ['too many requests', 429, '', 'Rate limit exceeded'],
    ['a success that is no JSON', 200, '<html>', 'Response data is not JSON parseable'],
    ['a success with nothing in it', 200, { result: '' }, 'Response data result is not defined'],
    ['nonsense in place of errors', 200, { result: 1, errors: [null, 7] }, undefined],
  ])('reads %s', async (_, status, body, message) => {
    server.replies['GET /orders/open'] = { status, body }
    const error = await failureOf(getOpenOrders())
    expect(error?.message).toBe(message)
    expect(heard).toHaveBeenCalledOnce()
    expect(heard.mock.lastCall?.[0].error).toBe(error)
  })

  it('takes a warning as a failure for a caller that asks for it', async () => {
    server.replies['PUT /orders'] = { body: { result: 1, errors: [{ severity: 'W', msg: 'Verify first' }] } }
    const payload = { txid: 'OX1', pair: 'XBTUSD', volume: '1', price: '2', post_only: false }
    const edit = editOrder({ payload, config: { errors: { throwWarnings: true } } })
    await expect(edit).rejects.toThrow('Verify first')
  })

  it('reads a reply in a form of its own, whatever it holds', async () => {
    server.replies['GET /locale/DE'] = { body: { name: 'Germany' } }
    server.replies['GET /locale/FR'] = { body: '' }
    expect((await getCountryInfo({ path: { countryCode: 'DE' } })).data).toEqual({ name: 'Germany' })
    expect((await getCountryInfo({ path: { countryCode: 'FR' } })).data).toBeUndefined()
  })

  it('says "Network request failed" for a lost connection, and sends the request only once', async () => {
    server.replies['DELETE /orders/OX1'] = { isLost: true }
    const cancel = cancelOrder({ path: { orderId: 'OX1' }, payload: {} })
    await expect(cancel).rejects.toThrow(/^Network request failed$/)
    expect(server.targets()).toHaveLength(1)
    expect(heard).not.toHaveBeenCalled()
  })

  it('gives a caller that stops waiting its own reason', async () => {
    const timeout = new Error('Too slow')
    await expect(getOpenOrders({ options: { signal: AbortSignal.abort(timeout) } })).rejects.toBe(timeout)
  })

  it('keeps a refused password out of what a log shows of the error', async () => {
    const errors = [{ errorClass: 'API', type: 'Invalid parameter', field: 'password', value: 'hunter2' }]
    server.replies['POST /session'] = { status: 400, body: { errors } }
    const payload = {
      username: 'ann',
      password: 'hunter2',
      device_name: 'x',
      session_type: 'extended',
    } as const
    const error = await failureOf(login({ payload, headers: { 'x-pow': '1' } }))
    expect(isVwebRequestError(error) && error.vwebErrors?.[0]?.value).toBe('hunter2')
    expect(inspect(error, { depth: 9 }) + JSON.stringify(error)).not.toContain('hunter2')
  })
})
