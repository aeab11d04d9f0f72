import { expect, it } from 'vitest'
import { failUnsent } from '../csrf'
import type { ErrorItem } from '../reply'
import { InternalApiHttpClientError } from '../resourceClient/InternalApiHttpClientError'
import { VwebRequestError } from '../runtime/VwebRequestError'
import {
  API_ACCOUNT_INVALID_PERMISSIONS,
  API_AUTH_CONNECTION_ERROR,
  API_AUTH_LOGIN_FAILED,
  API_AUTH_RATE_LIMIT_EXCEEDED,
  API_BM_LIMIT_EXCEEDED,
  API_EBM_CAL_LIMIT_EXCEEDED,
  API_GENERAL_BAD_REQUEST,
  API_GENERAL_NO_SESSION,
  API_RISK_SESSION_BLOCKED,
  API_SESSION_INVALID_SESSION,
  ApiErrorCode,
  getApiErrorCode,
} from './index'

const reply = (status: number) => new Response(null, { status })
const failure = (vwebErrors?: ErrorItem[], status = 400, message = '') =>
  new VwebRequestError(message, { response: reply(status), vwebErrors })

const unsent = (status: number) => {
  const error = failure(undefined, status)
  expect(() => failUnsent(error)).toThrow(error)
  return error
}

const TOO_LONG = 'This value is too long. It should have 128 characters or less.'
const APPROVAL = { errorClass: 'Auth', type: 'Mandatory device approval' }
const key = (rest: string) => ApiErrorCode.from(`API_ERROR.${rest}`)

it.each<[string, ErrorItem[], ApiErrorCode]>([
  ['class and type', [{ errorClass: 'BM', type: 'limit exceeded' }], API_BM_LIMIT_EXCEEDED],
  ['an ended session', [{ errorClass: 'General', type: 'No session' }], API_GENERAL_NO_SESSION],
  ['an invalid session', [{ errorClass: 'Session', type: 'Invalid session' }], API_SESSION_INVALID_SESSION],
  ['a blocked session', [{ errorClass: 'Risk', type: 'Session blocked' }], API_RISK_SESSION_BLOCKED],
  ['a known text', [{ errorClass: 'Order', type: 'Failed', msg: 'CAL' }], API_EBM_CAL_LIMIT_EXCEEDED],
  ['an over-long password', [{ field: 'password', error: TOO_LONG }], API_AUTH_LOGIN_FAILED],
  [
    'the same without dots',
    [{ field: 'password', error: TOO_LONG.replaceAll('.', '') }],
    API_AUTH_LOGIN_FAILED,
  ],
  [
    'a refused field',
    [{ field: 'username', error: 'This value should not be blank.' }],
    key('API.INVALIDPARAMETER.USERNAME.THIS_VALUE_SHOULD_NOT_BE_BLANK'),
  ],
  [
    'a field of funding',
    [{ errorClass: 'FSG', type: 'Failed', field: 'amountTooLow' }],
    key('FUNDING.FAILED.AMOUNT_TOO_LOW'),
  ],
  ['the second of two with an approval', [APPROVAL, { errorClass: 'A', type: 'B' }], key('A.B')],
  ['an approval alone', [APPROVAL], key('AUTH.MANDATORY_DEVICE_APPROVAL')],
  ['a type without class', [{ type: 'Failed' }], API_GENERAL_BAD_REQUEST],
])('finds the code of %s', (_, items, code) => {
  expect(getApiErrorCode(failure(items))).toBe(code)
})

it.each([
  ['a lost connection', new Error('Network request failed'), API_AUTH_CONNECTION_ERROR],
  ['too many requests', failure(undefined, 429, 'Rate limit exceeded'), API_AUTH_RATE_LIMIT_EXCEEDED],
  ['a bare 401', failure(undefined, 401), API_GENERAL_NO_SESSION],
  ['a bare 403', failure(undefined, 403), API_GENERAL_BAD_REQUEST],
  ['a bare 451', failure(undefined, 451), API_ACCOUNT_INVALID_PERMISSIONS],
  ['a bare 500', failure(undefined, 500), API_AUTH_CONNECTION_ERROR],
  ['a bare 500 that kept a change from being sent', unsent(500), API_AUTH_CONNECTION_ERROR],
  [
    'an error of the resource client',
    new InternalApiHttpClientError('', reply(400), undefined, { errorClass: 'BM', type: 'limit exceeded' }),
    API_BM_LIMIT_EXCEEDED,
  ],
])('takes %s for what it is, or for the default', (_, error, code) => {
  expect(getApiErrorCode(error, { defaultErrorCode: API_AUTH_CONNECTION_ERROR })).toBe(code)
})
