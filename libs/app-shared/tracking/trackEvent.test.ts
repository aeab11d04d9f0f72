import { beforeEach, expect, it, vi } from 'vitest'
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
    username: 'ada',
    step: { newPassword: 'a', code: '123456', number: 2 },
    error: failure,
  })
  await vi.waitFor(() => expect(getCalls()).toHaveLength(3))
  const { properties } = getCalls()[0] as unknown as { properties: Record<string, unknown> }
  expect(properties).toMatchObject({ error: 'Error: GET /reset?key=****&step=2 failed' })
  expect(properties).toMatchObject({ step: { number: 2 } })
  expect(JSON.stringify(properties)).not.toMatch(/ada|newPassword|123456/)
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
