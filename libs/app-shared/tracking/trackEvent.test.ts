import { beforeEach, expect, it, vi } from 'vitest'
import { ApiError } from '@veltra/api/internalApi/ApiError'
import { VwebRequestError } from '@veltra/api/runtime/VwebRequestError'
import { serviceLog } from '@veltra/platform/serviceLog'
import { recordError } from '../recordError'
import { setMessagingEvents, trackEvent } from './trackEvent'

beforeEach(() => void serviceLog.splice(0))

const getCalls = () => serviceLog.map(({ service, data }) => ({ service, ...(data as object) }))

it('adds what is known of the device, which wins over the same names of the caller', async () => {
  trackEvent('Order Placed', { pair: 'XBT/USD', 'Device ID': 'made up', Locale: 'en' })
  await vi.waitFor(() => expect(getCalls()).toHaveLength(3))
  const { properties } = getCalls()[0] as unknown as { properties: Record<string, unknown> }
  expect(properties).toMatchObject({ pair: 'XBT/USD', 'Device Country': 'US' })
  expect(properties['Device ID']).not.toBe('made up')
  expect(Object.keys(properties)).not.toContain('Locale')
})

it('leaves out whatever could give the user or a secret away', async () => {
  const failure = new Error('GET /reset?key=abc&step=2 failed')
  trackEvent('Sign In Error', {
    username: 'ada.l',
    step: { newPassword: 'a', code: '123456', number: 2 },
    error: failure,
  })
  await vi.waitFor(() => expect(getCalls()).toHaveLength(3))
  const { properties } = getCalls()[0] as unknown as { properties: Record<string, unknown> }
  expect(properties).toMatchObject({ error: 'Error: GET /reset?key=****&step=2 failed' })
  expect(properties).toMatchObject({ step: { number: 2 } })
  expect(JSON.stringify(properties)).not.toMatch(/ada\.l|newPassword|123456/)
})

it('tells the messaging service only of its own events', async () => {
  setMessagingEvents(name => name === 'Login Successful')
  trackEvent('Login Successful')
  trackEvent('Logout Success')
  const messages = () => getCalls().filter(({ service }) => service === 'customerMessaging')
  await vi.waitFor(() => expect(getCalls()).toHaveLength(7))
  expect(messages()).toMatchObject([{ name: 'Zim Login Successful' }])
})

it('reports unexpected failures only, grouped by request and message', () => {
  recordError(new Error('Request failed: Network request failed'))
  recordError(new Error('Socket timeout'))
  recordError(undefined)
  recordError(new Error('Boom'), { method: 'post', url: '/orders' })
  expect(getCalls()).toMatchObject([
    { message: '', fingerprint: [] },
    { message: 'POST /orders "Boom"', fingerprint: ['POST', '/orders', '"Boom"'] },
  ])
})

it('reports of a refused request only its status and code', () => {
  const items = [{ errorClass: 'General', type: 'Invalid arguments', msg: 'No such address: hunter2' }]
  recordError(new ApiError(JSON.stringify({ errors: items }), 400))
  recordError(new ApiError('<p>hunter2</p>', 502))
  recordError(
    new VwebRequestError('hunter2', { response: Response.json({}, { status: 400 }), vwebErrors: items }),
  )
  expect(getCalls()).toMatchObject([
    { message: '"400 General:Invalid arguments"' },
    { message: '"502"' },
    { message: '"400 General:Invalid arguments"' },
  ])
  expect(JSON.stringify(serviceLog)).not.toContain('hunter2')
})
