import { beforeEach, expect, it, vi } from 'vitest'
import { serviceLog } from '@veltra/platform/serviceLog'
import { getOS } from './plan/getOS'
import { normalizeLanguageCode } from './plan/readableSegmentation'
import { rules } from './plan/rules'
import { sanitizeUrl } from './plan/sanitizeUrl'
import { TrackingPlan, type PlanConfig } from './plan/TrackingPlan'
import { configureTrackingPlan, trackingPlan } from './trackingPlan'

const ORIGIN = { channel: 'Mobile', device: 'Smartphone', feature: 'Undefined', product: 'Zim' }

const client = {
  track: vi.fn(async (..._args: unknown[]) => 'tracked'),
  identify: vi.fn(async () => undefined),
  screen: vi.fn(async (..._args: unknown[]) => 'shown'),
}

const createPlan = () =>
  new TrackingPlan({ pkgName: 'plan', pkgVersion: '1.0.0', getSchema: async () => ({ rules }) })

const configure = (plan: TrackingPlan, config: Partial<PlanConfig> = {}) =>
  plan.configure(client, {
    environment: 'production',
    segmentation: { channel: 2, device: 2, feature: 0, product: 3 },
    language: () => 'en_us',
    ...config,
  })

beforeEach(() => void vi.clearAllMocks())

it('keeps screen views until the plan is configured, and sends them with their origin in words', async () => {
  const plan = createPlan()
  await plan.wrappedTrack('Screen Viewed', { name: 'Markets', tab: 'all' })
  expect(client.screen).not.toHaveBeenCalled()
  await configure(plan)
  const [name, properties, options] = client.screen.mock.lastCall ?? []
  expect([name, properties]).toEqual(['Markets', { tab: 'all', language: 'en-US', ...ORIGIN }])
  expect(options).toMatchObject({ timestamp: expect.any(Date), context: { library: { name: 'plan' } } })
})

it('lets an event name its own channel, and refuses one that does not exist', async () => {
  const plan = createPlan()
  await configure(plan)
  await plan.wrappedTrack('Order Placed', { channel: 1 })
  expect(client.track.mock.lastCall?.[1]).toMatchObject({ channel: 'Web' })
  await expect(plan.wrappedTrack('Order Placed', { channel: 99 })).rejects.toThrow('"99" not found in')
})

it('checks events against the plan while developing, and never in production', async () => {
  const onViolation = vi.fn()
  const plan = createPlan()
  await configure(plan, { environment: 'development', onViolation })
  await plan.wrappedTrack('Screen Viewed', { name: 5 })
  expect(onViolation).toHaveBeenCalledWith('Screen Viewed', expect.any(Array), 'development')
  expect(client.screen).not.toHaveBeenCalled()
  await plan.wrappedTrack('Screen Viewed', { name: 'Markets' })
  await plan.wrappedTrack('Without a rule', {})
  plan.updateConfig({ environment: 'production' })
  await plan.wrappedTrack('Screen Viewed', { name: 5 })
  expect([client.screen, client.track].map(({ mock }) => mock.calls.length)).toEqual([2, 1])
})

it('lets nobody wait for an analytics client that does not answer', async () => {
  const plan = createPlan()
  await configure(plan)
  client.track.mockReturnValueOnce(new Promise(() => {}))
  await expect(plan.wrappedTrack('Order Placed', {})).resolves.toBeUndefined()
})

it.each([
  ['de', 'de'],
  ['EN-gb', 'en-GB'],
  ['zh_hant_tw', 'zh-HANT_TW'],
  ['', undefined],
])('writes the language %j as %j', (code, expected) => expect(normalizeLanguageCode(code)).toBe(expected))

it.each([
  ['Mozilla/5.0 (Linux; Android 14; Pixel 8)', 'Android'],
  ['Mozilla/5.0 (iPhone; CPU iPhone OS 17_0 like Mac OS X)', 'iOS'],
  ['Mozilla/5.0 (Windows Phone 10.0; Android 6.0.1)', 'Windows Phone'],
  ['curl/8', undefined],
])('finds in %j the system %s', (userAgent, system) => expect(getOS({ userAgent })).toBe(system))

it('hides the named values of a query', () => {
  expect(sanitizeUrl('https://veltra.example/pro?Ref=abc&page=2#top', ['ref'])).toEqual({
    name: '/pro',
    search: '?Ref=****&page=2',
    url: 'https://veltra.example/pro?Ref=****&page=2#top',
  })
})

it('tells of a screen only the parameters that say nothing about the user', async () => {
  trackingPlan.screenViewed({
    name: 'WithdrawalConfirmation',
    assetId: 'XBT',
    step: 2,
    type: { iban: 'DE89' },
    address: 'bc1q',
    masterKey: 'one-time',
    socialSecurityNumber: '078-05-1120',
    onDone: vi.fn(),
  })
  await configureTrackingPlan()
  const { data } = serviceLog.at(-1) ?? {}
  expect(data).toMatchObject({
    event: 'WithdrawalConfirmation',
    properties: { assetId: 'XBT', step: 2, product: 'Zim' },
  })
  expect(JSON.stringify(data)).not.toMatch(/DE89|bc1q|one-time|078/)
})
