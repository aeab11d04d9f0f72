import { expect, it } from 'vitest'
import { readBuildValues } from './buildValues'

const API = 'https://api.example.com'

it('takes addresses to which the app can add its paths', () => {
  const values = { VELTRA_IAPI_URL: API, VELTRA_WEBSOCKETS_URL: 'wss://ws.example.com/v1', QA_MODE: 'true' }
  expect(readBuildValues(JSON.stringify(values))).toEqual(values)
  expect(readBuildValues('')).toEqual({})
})

it.each([
  ['{"VELTRA_IAPI_URL":', 'no JSON object'],
  [{ QA_MODE: true }, 'only texts'],
  [{ VELTRA_IAPI_URL: `${API}/` }, 'must not end with a slash'],
  [{ VELTRA_IAPI_URL: 'api.example.com' }, 'has to begin with https://'],
  [{ VELTRA_WEBSOCKETS_URL: API }, 'has to begin with wss://'],
])('refuses %j', (values, reason) => {
  const text = typeof values === 'string' ? values : JSON.stringify(values)
  expect(() => readBuildValues(text)).toThrow(reason)
})
