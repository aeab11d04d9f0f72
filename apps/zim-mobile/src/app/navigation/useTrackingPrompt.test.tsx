import { renderHook, waitFor } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { setFeatureFlags } from '@veltra/app-shared/appShared'
import { getCurrentRoute } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import * as trackingPermission from '@veltra/platform/trackingPermission'
import { renderScreen, setUpApp } from '../../testing'
import { useTrackingPrompt } from './useTrackingPrompt'

it('waits until the user has unlocked the app', async () => {
  const getPermission = vi.spyOn(trackingPermission, 'getTrackingPermission').mockResolvedValue('denied')
  const { wrapper } = setUpApp(setFeatureFlags({ attPromptEnabled: true }))
  renderHook(() => useTrackingPrompt(true), { wrapper })
  await waitFor(() => expect(getPermission).toHaveBeenCalled())
  renderScreen(() => null)
  await waitFor(() => expect(getCurrentRoute()?.name).toBe(Routes.AttPrompt))
})
