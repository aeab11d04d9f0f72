import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { encodeSegmentationHeader } from '../encodeSegmentationHeader'
import { getApiErrors } from '../errorCodes/getApiErrors'
import { isRefusal } from '../errorCodes/isRefusal'
import { ERROR_RATE_LIMIT_EXCEEDED } from '../httpStatus'
import { Segmentation } from '../segmentation'
import { ApiError } from './ApiError'
import { InternalApiService } from './InternalApiService'

const { Feature } = Segmentation
const ORIGIN = 'https://api.test'
const OPTIONS = { userAgent: 'Zim/1', channelID: 2, deviceType: 1, product: 3 }

const send = vi.fn<(url: string, init: RequestInit) => Promise<Response>>()
const answer = (body: unknown, status = 200) =>
  send.mockImplementationOnce(async () => new Response(JSON.stringify(body), { status }))

/** Method, path below the origin, headers, body. */
const sent = (index = 0) => {
  const [url, { method, headers, body }] = send.mock.calls[index] ?? ['', {}]
  return { line: `${method} ${url.replace(`${ORIGIN}/api/internal`, '')}`, headers, body }
}

let service: InternalApiService
beforeEach(() => {
  vi.stubGlobal('fetch', send)
  service = new InternalApiService(ORIGIN, OPTIONS)
})
afterEach(() => {
  vi.unstubAllGlobals()
  send.mockReset()
})

it('gives the headers of a request, its own ones above those of the caller', () => {
  expect(service.getRequestHeaders()).toEqual({
    'Content-Type': 'application/json',
    'User-Agent': 'Zim/1',
    'X-VOrigin': encodeSegmentationHeader(2, 1, 3, Feature.Undefined),
    Referer: `${ORIGIN}/u/trade`,
  })
  const headers = service.getRequestHeaders({
    csrfAuth: '',
    csrfToken: 'T',
    additionalHeaders: { 'content-type': 'text/plain', 'X-Mine': '1' },
  })
  expect(headers).toMatchObject({ 'Content-Type': 'application/json', 'x-csrf-token': 'T', 'X-Mine': '1' })
  expect(headers).not.toHaveProperty('content-type')
  expect(headers).not.toHaveProperty('Csrf-Auth')
})

it('sends both access headers or none', () => {
  const half = new InternalApiService(ORIGIN, { ...OPTIONS, clientId: 'id' })
  expect(half.getRequestHeaders()).not.toHaveProperty('CF-Access-Client-Id')
  half.setCfClient({ id: 'id', secret: 'secret' })
  expect(half.getRequestHeaders()).toMatchObject({
    'CF-Access-Client-Id': 'id',
    'CF-Access-Client-Secret': 'secret',
  })
})

it('follows a change of the origin', async () => {
  service.setApiUrl('https://other.test')
  answer({ result: 1 })
  await service.fetch('/staking/assets')
  expect(send.mock.calls[0]?.[0]).toBe('https://other.test/api/internal/staking/assets')
  expect(service.getRequestHeaders()).toMatchObject({ Referer: 'https://other.test/u/trade' })
})

it('fails with the body, status and headers of a refusal, and apart for too many requests', async () => {
  send.mockResolvedValueOnce(new Response('<html>', { status: 500, headers: { 'x-trace-id': 'T1' } }))
  const error = await service.fetch('/pow').catch((reason: unknown) => reason)
  expect(error).toBeInstanceOf(ApiError)
  expect(error).toMatchObject({ message: '<html>', code: 500 })
  expect((error as ApiError).headers.get('x-trace-id')).toBe('T1')

  answer({}, 429)
  await expect(service.fetch('/pow')).rejects.toThrow(ERROR_RATE_LIMIT_EXCEEDED)
})

it('asks for a token before it changes a scheduled order', async () => {
  answer({ result: { csrf_token: 'T' } })
  answer({ result: true })
  await service.createScheduledAction('auth', { trigger: { type: 'price' } })
  expect(sent(0)).toMatchObject({ line: 'GET /csrf/ptl', headers: { 'Csrf-Auth': 'auth' } })
  expect(sent(1)).toMatchObject({
    line: 'POST /consumer-scheduler/scheduled-actions',
    headers: {
      'x-csrf-token': 'T',
      'X-VOrigin': encodeSegmentationHeader(2, 1, 3, Feature.ScheduledSimpleOrder),
    },
    body: '{"trigger":{"type":"price"}}',
  })
})

const TOKEN = { result: { csrf_token: 'T' } }
const NO_FUNDS = { errors: [{ errorClass: 'Order', type: 'Insufficient funds' }] }

it.each([
  ['no token', [[{}, 403]], 1],
  ['an empty token', [[{ result: {} }, 200]], 1],
  [
    'a refusal in a success',
    [
      [TOKEN, 200],
      [{ result: true, ...NO_FUNDS }, 200],
    ],
    2,
  ],
] as const)('fails with %s, and it is sure that nothing has changed', async (_, answers, count) => {
  for (const [body, status] of answers) answer(body, status)
  const error = await service.pauseScheduledAction('auth', 'S/1', 'time', '123456').catch((it: unknown) => it)
  expect(isRefusal(error)).toBe(true)
  expect(getApiErrors(error)).toEqual(count === 2 ? NO_FUNDS.errors : undefined)
  expect(send).toHaveBeenCalledTimes(count)
})

it('sends the code of a second factor along with a change', async () => {
  answer(TOKEN)
  answer({ result: true, errors: [{ severity: 'W', type: 'Careful' }] })
  await service.pauseScheduledAction('auth', 'S/1', 'time', '123456')
  expect(sent(1)).toMatchObject({
    line: 'PUT /consumer-scheduler/scheduled-actions/S%2F1/pause',
    body: '{"otp":"123456"}',
  })
})

it.each([
  ['?after=5&status[]=a&status[]=b', () => service.getScheduledActions(['a', 'b'], 5)],
  [
    '/S1/history?from_time=1&include_statistics=true',
    () => service.getScheduledActionHistory('S1', { fromTime: 1, includeStatistics: true }),
  ],
  ['/history?asset[0]=XBT', () => service.getScheduledActionsHistory({ asset: 'XBT' })],
  ['/history?', () => service.getScheduledActionsHistory()],
])('reads scheduled orders with the query %s', async (query, read) => {
  answer({ result: [] })
  await read()
  expect(sent().line).toBe(`GET /consumer-scheduler/scheduled-actions${query}`)
})
