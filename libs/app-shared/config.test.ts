import { afterEach, expect, it, vi } from 'vitest'

afterEach(() => {
  vi.unstubAllEnvs()
  vi.resetModules()
})

it('gives a release with the address of its exchange alone a name, and time between two polls', async () => {
  vi.stubEnv('EXPO_PUBLIC_BUILD_VALUES', '{"VELTRA_IAPI_URL":"https://exchange.test"}')
  vi.resetModules()
  expect((await import('./userAgent')).USER_AGENT).toMatch(/^VeltraZim\//)
  expect((await import('./polling/getPollingInterval')).getPollingInterval()).toBeGreaterThan(1000)
})
