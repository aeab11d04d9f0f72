import { beforeEach, expect, it, vi } from 'vitest'
import { SessionEnded } from '@veltra/framework/SessionEnded'
import { errorReporting } from '@veltra/platform/errorReporting'
import { ApiError } from '../internalApi/ApiError'
import type { ErrorItem } from '../reply'
import { InternalApiHttpClientError } from '../resourceClient/InternalApiHttpClientError'
import { VwebRequestError } from '../runtime/VwebRequestError'
import { createApiErrorHandler } from './createApiErrorHandler'
import { describePath } from './describePath'

const captureMessage = vi.spyOn(errorReporting, 'captureMessage').mockReturnValue()
beforeEach(() => captureMessage.mockClear())

const fail = (status: number, item: ErrorItem) =>
  new VwebRequestError('', { response: new Response(null, { status }), vwebErrors: [item] })
const handle = createApiErrorHandler()

const INSUFFICIENT = { errorClass: 'PTL', type: 'Insufficient funds' }
const TOO_SMALL = { errorClass: 'Quantity', type: 'Too small' }
const TOKEN = { errorClass: 'FSG', type: 'Failed', msg: 'BadTokenNeedReauthenticationExpired' }
const OTHER = { errorClass: 'General', type: 'Failed' }
const BLANK = { field: 'username', error: 'This value should not be blank.' }

it.each<[string, number, ErrorItem, string | undefined]>([
  ['/trades/ptl/0ab-cd1-ef2', 400, INSUFFICIENT, undefined],
  ['/trades/ptl/0ab-cd1-ef2', 400, TOO_SMALL, '/trades/ptl/<id>'],
  ['/deposits/pwmb/ptl/R1/Q1', 503, TOKEN, undefined],
  ['/deposits/pwmb/ptl/R1/Q1', 400, OTHER, '/deposits/pwmb/ptl/<refId>/<quoteId>'],
  ['/deposits/credit-card', 400, OTHER, undefined],
  ['/deposits/credit-card', 500, OTHER, '/deposits/credit-card'],
  ['/account', 400, BLANK, undefined],
  ['/account/password', 400, BLANK, '/account/password'],
])('reports %s with status %i only when it is not expected', (path, status, item, reported) => {
  handle(fail(status, item), path, { method: 'post' })
  expect(captureMessage.mock.calls.map(([message]) => message.split(' ')[2])).toEqual(
    reported ? [reported] : [],
  )
})

it.each([
  ['/markets/XBTUSD/ticker/history', '/markets/<pair>/ticker/history'],
  [`/devices/${'a'.repeat(19)}`, `/devices/${'a'.repeat(19)}`],
  [`/devices/${'a'.repeat(20)}`, '/devices/<id>'],
  ['/deposits/credit-card/12345678-1234-1234-1234-123456789012', '/deposits/credit-card/<id>'],
  ['/orders?limit=5', '/orders'],
])('groups %s under %s', (path, group) => expect(describePath(path)).toBe(group))

it('tells status and code, but nothing that the user has typed', () => {
  const item = { ...TOO_SMALL, msg: 'hunter2 is too little', field: 'password', value: 'hunter2' }
  const response = new Response(null, { status: 400, headers: { 'x-trace-id': 'T1' } })
  handle(new InternalApiHttpClientError('', response, undefined, item), '/orders?a=hunter2', {
    method: 'put',
  })
  expect(captureMessage).toHaveBeenCalledWith('[API]: PUT /orders "API_ERROR.QUANTITY.TOO_SMALL"', {
    level: 'error',
    fingerprint: ['api', 'PUT', '/orders', '400', 'API_ERROR.QUANTITY.TOO_SMALL'],
    tags: { apiErrorCode: '400', apiError: 'API_ERROR.QUANTITY.TOO_SMALL' },
    extra: expect.objectContaining({ traceId: 'T1', errorCode: 400 }),
  })

  handle(fail(400, { field: 'email', error: '"hunter2" is no address' }), '/account/email', {})
  handle(new ApiError('<p>hunter2</p>', 502), '/account/email', {})
  handle(fail(400, OTHER), '/withdrawals/addresses/hunter2', {
    fetch: { options: {} },
    operation: { route: '/withdrawals/addresses/{key}' },
  })
  expect(captureMessage).toHaveBeenCalledTimes(4)
  expect(JSON.stringify(captureMessage.mock.calls)).not.toMatch(/hunter2/i)
})

it('reports an error of the app itself by its own message', () => {
  handle(new Error('Boom'), '/orders', { fetch: { options: {} } })
  expect(captureMessage.mock.calls[0]?.[1]).toMatchObject({ fingerprint: ['api', 'GET', '/orders', 'Boom'] })
})

it('keeps quiet about what is cancelled or ends with its session, lost connections and too many requests', () => {
  handle(new Error('Left the screen'), '/orders', { signal: AbortSignal.abort() })
  handle(new Error('Left the screen'), '/orders', { fetch: { options: { signal: AbortSignal.abort() } } })
  handle(new SessionEnded(), '/orders', {})
  handle(new Error('Network request failed'), '/orders', {})
  handle(new Error('Rate limit exceeded'), '/orders', {})
  expect(captureMessage).not.toHaveBeenCalled()
})

it('tells of the end of a session instead of reporting it', () => {
  const onSessionEnd = vi.fn()
  const handleEnd = createApiErrorHandler(onSessionEnd)
  handleEnd(fail(401, { errorClass: 'General', type: 'No session' }), '/orders', {})
  handleEnd(new ApiError('{"errors":[{"errorClass":"Risk","type":"Session blocked"}]}', 403), '/orders', {})
  handleEnd(new ApiError('', 401), '/orders', {})
  expect(onSessionEnd.mock.calls).toEqual([[], [true], []])
  expect(captureMessage).not.toHaveBeenCalled()
})
