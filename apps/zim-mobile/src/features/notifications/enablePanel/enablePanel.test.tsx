import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { beforeEach, expect, it } from 'vitest'
import { updateFirstTimeSignInFlow, type FirstTimeSignInStep } from '@veltra/app-shared/appState/actions'
import { firstTimeSignInFlowSelector } from '@veltra/app-shared/appState/selectors'
import { STORAGE_KEY_SHOW_ENABLE_PUSH_NOTIFICATIONS } from '@veltra/app-shared/storageKeys'
import { syncStorageService } from '@veltra/framework/storage'
import { navigationService } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { requestNotificationsPermission } from '@veltra/notifications/permission/actions'
import { renderScreen } from '../../../testing'
// The app loads it late, for which a busy machine needs longer than the tests wait.
import './EnablePushNotificationsPanel'

beforeEach(() => syncStorageService.clearAll())

const open = async (isBlocked: boolean, step: FirstTimeSignInStep) => {
  const { store, dispatched } = renderScreen(
    { name: Routes.EnablePushNotificationsPanel, params: { isBlocked } },
    updateFirstTimeSignInFlow(step),
  )
  await screen.findByText('Turn on notifications')
  return {
    store,
    getRequests: () => dispatched.filter(({ type }) => type === requestNotificationsPermission.type).length,
    getStep: () => firstTimeSignInFlowSelector(store.getState()),
  }
}

const leave = () => act(() => navigationService.reset({ routes: [{ name: Routes.Root }] }))

it('asks the system once when the user says yes, and goes on', async () => {
  const { getRequests, getStep } = await open(false, 'pushNotifications')
  fireEvent.click(screen.getByText('Turn on'))
  leave()
  await waitFor(() => expect(getStep()).toBe('fundingSplash'))
  expect(getRequests()).toBe(1)
})

it.each<[string, boolean, FirstTimeSignInStep, FirstTimeSignInStep]>([
  ['takes a step back for a no', false, 'pushNotifications', 'fundingSplash'],
  ['skips no step of the sign-in that is still due', true, 'kycLegal', 'kycLegal'],
])('%s', async (_rule, isBlocked, step, next) => {
  const { getRequests, getStep } = await open(isBlocked, step)
  leave()
  expect([getStep(), getRequests()]).toEqual([next, 0])
  expect(syncStorageService.getString(STORAGE_KEY_SHOW_ENABLE_PUSH_NOTIFICATIONS)).toBe('false')
})
