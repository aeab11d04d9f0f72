import { beforeAll, expect, it, vi } from 'vitest'
import { moduleManager } from '@veltra/framework/moduleManager'
import type { RemoteFlagsClient } from '@veltra/platform/remoteFlags'
import { LaunchDarklyService } from './LaunchDarklyService'

/** A flag service whose flag "remote-key" holds the key of the user it was last told of. */
const createClient = (overrides: Partial<RemoteFlagsClient> = {}) => {
  let user = ''
  const listeners = new Map<string, () => void>()
  const client: RemoteFlagsClient = {
    isInitialized: async () => false,
    areFlagsKnown: async () => true,
    configure: async (_, { key }) => void (user = key),
    identify: async ({ key }) => void (user = key),
    close: async () => {},
    boolVariation: async (_, fallback) => fallback,
    numberVariation: async (_, fallback) => fallback,
    stringVariation: async (key, fallback) => (key === 'remote-key' ? user : fallback),
    jsonVariation: async (_, fallback) => fallback,
    allFlags: async () => ({}),
    registerAllFlagsListener: (name, onChange) => void listeners.set(name, onChange),
    track: async () => {},
    ...overrides,
  }
  return { client, changeFlags: () => listeners.get('main')?.() }
}

beforeAll(() => {
  moduleManager.defineModule('feature', () => ({
    featureFlags: {
      variant: { type: 'string', defaultValue: 'none', alias: 'remote-key' },
      isOn: { type: 'boolean', defaultValue: false },
    },
    experiments: ['variant', 'isOn'],
  }))
})

it('reads every flag under its remote key, again for each user and each change', async () => {
  const { client, changeFlags } = createClient()
  const service = new LaunchDarklyService(client)
  const first = service.setUserContext('ada')
  await Promise.all([first, service.setUserContext('bob')])
  expect(service.flags$.value).toEqual({ variant: 'bob', isOn: false })
  expect(service.experiments).toEqual({
    variant: { variant: 'bob', alias: 'remote-key' },
    isOn: { variant: 'false', alias: 'isOn' },
  })

  client.boolVariation = async () => true
  changeFlags()
  await vi.waitFor(() => expect(service.flags$.value?.isOn).toBe(true))
})

it('gives later users their flags after a start that failed', async () => {
  const { client } = createClient({ configure: () => Promise.reject(new Error('Offline')) })
  client.stringVariation = vi.fn(client.stringVariation).mockRejectedValueOnce(new Error('Not ready'))
  const service = new LaunchDarklyService(client)
  await service.setUserContext()
  expect(service.flags$.value).toBeUndefined()
  await service.setUserContext('ada')
  expect(service.flags$.value?.variant).toBe('ada')
})

it('never brings the flags of the user before back', async () => {
  const { client } = createClient()
  const service = new LaunchDarklyService(client)
  await service.setUserContext('ada')

  let finishReading = () => {}
  const slowReading = new Promise<string>(resolve => (finishReading = () => resolve('ada')))
  const read = vi.fn(client.stringVariation).mockReturnValueOnce(slowReading)
  client.stringVariation = read
  const slow = service.setUserContext('ada')
  await vi.waitFor(() => expect(read).toHaveBeenCalled())
  await service.setUserContext('bob')
  finishReading()
  await slow
  expect(service.flags$.value?.variant).toBe('bob')
})

it('takes no defaults for flags, and hears of those that come late', async () => {
  const { client, changeFlags } = createClient({ areFlagsKnown: async () => false })
  const service = new LaunchDarklyService(client)
  await service.setUserContext('ada')
  expect(service.flags$.value).toBeUndefined()
  client.areFlagsKnown = async () => true
  changeFlags()
  await vi.waitFor(() => expect(service.flags$.value?.variant).toBe('ada'))
})

it('hears of changes also when the first reading failed', async () => {
  const { client, changeFlags } = createClient()
  client.boolVariation = vi.fn(client.boolVariation).mockRejectedValueOnce(new Error('Not ready'))
  const service = new LaunchDarklyService(client)
  await service.setUserContext('ada')
  changeFlags()
  await vi.waitFor(() => expect(service.flags$.value?.variant).toBe('ada'))
})
