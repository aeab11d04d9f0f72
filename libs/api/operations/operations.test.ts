/// <reference types="vite/client" />
import { afterAll, beforeAll, beforeEach, describe, expect, it, vi } from 'vitest'
import { startServer } from '../testing/startServer'
import { uploadDocument } from './documents'
import { getAssetInfo, getPairTickHistory, getPairVolumesWindow } from './markets'
import { operationsOf, shape } from './operationsOf'
import { createOrder, readOrder } from './orders'
import { login } from './sessions'
import { createStepUpToken } from './stepUp'
import { getVwebHandlerCacheKey } from './vwebHandlers'
import { deleteWithdrawalAddressCacheKeys } from './withdrawals'

const families = import.meta.glob<Record<string, unknown>>(['./*.ts', '!./*.test.ts'], { eager: true })

it('names every operation as it is exported', () => {
  const operations = Object.values(families)
    .flatMap(family => Object.entries(family))
    .filter((entry): entry is [string, { operationId: string }] =>
      Object.hasOwn(Object(entry[1]), 'operationId'),
    )
  expect(operations.length).toBeGreaterThan(200)
  const renamed = operations.filter(([name, { operationId }]) => name !== operationId)
  expect(renamed.map(([name, { operationId }]) => [name, operationId])).toEqual([
    ['getAu10TixToken', 'getAu10tixToken'],
  ])
})

it('does not compile with wrong arguments', () => {
  // The types are what is tested; nothing here runs.
  void (() => {
    // @ts-expect-error the path parameter is missing
    void readOrder({})
    // @ts-expect-error the exchange's own spelling is not the argument's
    void readOrder({ path: { order_id: 'OX1' } })
    // @ts-expect-error this query must be given
    void getPairVolumesWindow()
    // @ts-expect-error this is no asset class
    void getAssetInfo({ query: { asset_class: 'coins' } })
    // @ts-expect-error an order needs its fields
    void createOrder({ payload: { pair: 'XBTUSD' } })
    // @ts-expect-error no step-up token opens this
    void createStepUpToken({ path: { scope: 'everything' }, payload: { otp: '1' } })
    // @ts-expect-error there is no such method
    operationsOf('orders')('fetchOrder', 'FETCH /orders')
  })
})

it.each([
  ['without arguments', getAssetInfo.cacheKeys(), ['GET', 'markets', 'assets', undefined]],
  ['by id', getVwebHandlerCacheKey('getAssetInfo'), ['GET', 'markets', 'assets', {}]],
  [
    'by id with an empty query',
    getVwebHandlerCacheKey('getAssetInfo', { query: null }),
    ['GET', 'markets', 'assets', {}],
  ],
  [
    'with a path parameter, as plain text',
    getPairTickHistory.cacheKeys({ path: { pair: 'A/B' }, query: { interval: 1, count: 2 } }),
    ['GET', 'markets', 'A/B', 'ticker', 'history', { interval: 1, count: 2 }],
  ],
  [
    'with a body',
    getVwebHandlerCacheKey('createDepositAddress', { payload: { asset: 'XBT' } }),
    ['POST', 'deposits', 'addresses', {}, { asset: 'XBT' }],
  ],
  [
    'that takes a number for its digits',
    deleteWithdrawalAddressCacheKeys({ path: { key: 7 } }),
    ['DELETE', 'withdrawals', 'addresses', '7', undefined],
  ],
])('makes a cache key %s', (_, key, expected) => {
  expect(key).toEqual(expected)
})

describe('what is sent', () => {
  let server: Awaited<ReturnType<typeof startServer>>
  beforeAll(async () => void (server = await startServer()))
  afterAll(() => server.close())
  beforeEach(() => server.reset())

  const operation = operationsOf('test')
  const post = operation('post', 'POST /x', {
    payload: shape<Record<string, unknown>>,
    headers: shape<Record<string, string>>,
  })
  const get = operation('get', 'GET /x')

  it('lays the extra headers over the content type, and that over the headers of the options', async () => {
    const options = { headers: { 'Content-Type': 'text/a', 'X-Same': 'option', 'x-slid': 'S' } }
    await post({ payload: { a: 1 }, headers: { 'X-Same': 'extra' }, options })
    await post({ payload: { a: 1 }, headers: { 'Content-Type': 'text/b' }, options })
    await get({ options })
    expect(server.received[0]?.headers).toMatchObject({
      'content-type': 'application/json',
      'x-same': 'extra',
      'x-slid': 'S',
    })
    expect(server.received[1]?.headers['content-type']).toBe('text/b')
    expect(server.received[2]?.headers['content-type']).toBe('text/a')
  })

  it('keeps its method, address and body against the options of a caller', async () => {
    await post({
      payload: { a: 1 },
      headers: {},
      options: { method: 'GET', body: 'other' },
      config: { basePath: '/elsewhere' },
    })
    expect(server.received).toMatchObject([{ target: 'POST /x', body: '{"a":1}' }])
  })

  it('sends a sign-in without a token', async () => {
    const payload = { username: 'ann', password: 'x', device_name: 'x', session_type: 'extended' } as const
    await login({ payload, headers: { 'x-pow': '42' } })
    expect(server.targets()).toEqual(['POST /session'])
    expect(server.received[0]?.headers).toMatchObject({ 'x-pow': '42' })
  })

  const form = new FormData()
  form.append('type', 'id')
  form.append('method', '2')

  it.each([
    ['a record', { type: 'id', method: 2 }],
    ['a ready form', form],
  ])('uploads a document given as %s, and tells the progress', async (_name, payload) => {
    server.replies['GET /csrf/document_manager'] = { body: { result: { csrf_token: 'T' } } }
    const onUploadProgress = vi.fn()
    const { data } = await uploadDocument({ payload, options: { onUploadProgress } })
    const upload = server.received.at(-1)
    expect(data.result).toBe('OK')
    expect(upload?.headers['content-type']).toMatch(/^multipart\/form-data; ?boundary=/)
    expect(upload?.headers['x-csrf-token']).toBe('T')
    expect(upload?.body).toMatch(/name="type"\s+id\s[^]*name="method"\s+2\s/)
    expect(onUploadProgress).toHaveBeenCalled()
  })
})
