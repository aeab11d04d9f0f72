import { expect, it, vi } from 'vitest'
import { moduleManager } from '@veltra/framework/moduleManager'
import type { AttributionEvent } from '@veltra/platform/attribution'
import { deviceStorage } from '@veltra/platform/storage'
import { BranchReducer, branchRehydratedSelector } from '@veltra/app-shared/appState/branchReducer'

const listeners = vi.hoisted((): ((event: AttributionEvent) => void)[] => [])
vi.mock('@veltra/platform/attribution', () => ({
  attribution: { subscribe: (listener: (typeof listeners)[number]) => listeners.push(listener) },
}))

const follow = (error: string | null, params: Record<string, unknown>) =>
  listeners.forEach(listener => listener({ error, params }))

it('keeps the whole campaign of the link that launched the app, and nothing of an older one', async () => {
  const stored = { branchCampaign: '"spring"', branchMedium: '"email"', _persist: '{"version":-1}' }
  vi.spyOn(deviceStorage.async, 'getItem').mockImplementation(async () => {
    await new Promise(resolve => setTimeout(resolve, 50))
    return JSON.stringify(stored)
  })
  moduleManager.defineModule('app', () => ({ reducers: { branch: BranchReducer } }))
  const { subscribeToAttributionLinks } = await import('./attributionLinks')
  const { store } = await import('../store/store')

  subscribeToAttributionLinks()
  follow(null, { '~feature': 'ad', '~channel': 'search', '+clicked_branch_link': true })
  follow(null, { '~feature': 'web', '+clicked_branch_link': false })
  follow('offline', { '~feature': 'none', '+clicked_branch_link': true })

  await vi.waitUntil(() => branchRehydratedSelector(store.getState()))
  await vi.waitFor(() => expect(store.getState().branch.branchSource).toBe('search'))
  expect(store.getState().branch).toMatchObject({ branchCampaign: undefined, branchMedium: 'ad' })
})
