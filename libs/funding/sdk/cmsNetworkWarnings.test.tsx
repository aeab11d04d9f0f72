import { act, renderHook, waitFor } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { launchDarklyService } from '@veltra/app-shared/flags/LaunchDarklyService'
import { setUpApp } from '@veltra/testing/renderScreen'
import { useCMSNetworkWarningsQuery } from './useCMSNetworkWarningsQuery'

vi.mock('@veltra/framework/buildConfig', async load => {
  const { buildConfig } = await load<{ buildConfig: object }>()
  return { buildConfig: { ...buildConfig, CMS_API_URL: 'https://content.test' } }
})

const setResponsible = (enableNetworkWarningsFromSanity: boolean) =>
  launchDarklyService.secondaryFlags$.next({ funding: { enableNetworkWarningsFromSanity } })

it('shows no warnings of the content service any more once it has lost the say', async () => {
  const warning = { mode: 'deposit', text: [] }
  vi.stubGlobal('fetch', async () => Response.json({ result: [warning] }))
  setResponsible(true)
  const { result } = renderHook(useCMSNetworkWarningsQuery, { wrapper: setUpApp().wrapper })
  await waitFor(() => expect(result.current.data).toEqual([warning]))
  act(() => setResponsible(false))
  expect(result.current.data).toBeUndefined()
})
