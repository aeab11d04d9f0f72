import { act, fireEvent, screen } from '@testing-library/react'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { setAuthenticated, setCsrfAuth } from '@veltra/authentication/auth'
import { addLoadingAction, removeLoadingAction } from '@veltra/framework/loading'
import { Routes } from '@veltra/navigation/Routes'
import {
  blockNotifications,
  requestNotificationsPermission,
  setNotificationsPermission,
} from '@veltra/notifications/permission/actions'
import {
  setNotificationPreferences,
  updateNotificationPreferences,
} from '@veltra/notifications/preferences/actions'
import { renderScreen } from '../../../testing'
// The app loads it late, for which a busy machine needs longer than the tests wait.
import './screens/PushNotifications'

beforeEach(() => void vi.useFakeTimers({ shouldAdvanceTime: true }))
afterEach(() => void vi.useRealTimers())

const open = async () => {
  const app = renderScreen(
    { name: Routes.PushNotifications },
    setAuthenticated(true),
    setCsrfAuth('held'),
    setNotificationsPermission('ALLOWED'),
    setNotificationPreferences([]),
  )
  await screen.findByText('Filled orders')
  return app
}

const SAVING = updateNotificationPreferences.type
const find = (label: string) => screen.getByLabelText(label, { exact: false })
const wait = (milliseconds: number) => act(() => vi.advanceTimersByTimeAsync(milliseconds))

it('sends only the last choice, and takes it back when the exchange doesn’t', async () => {
  const { store, dispatched } = await open()
  const getSent = () => dispatched.filter(({ type }) => type === SAVING).map(({ payload }) => payload)
  for (const label of ['off', 'on', 'off']) {
    fireEvent.click(find(`Turn ${label} notifications of filled orders`))
    await wait(400)
  }
  expect(getSent()).toEqual([])
  // The request takes its time.
  store.dispatch(addLoadingAction(SAVING))
  await wait(1000)
  expect(getSent()).toEqual([{ scope: 'order-filled', enabled: false, product: 'zim' }])
  expect(find('Turn on notifications of filled orders')).toBeTruthy()
  act(() => void store.dispatch(removeLoadingAction(SAVING)))
  expect(find('Turn off notifications of filled orders')).toBeTruthy()
})

it('offers no kinds to who has turned all notifications off', async () => {
  const { store, dispatched } = await open()
  fireEvent.click(screen.getByLabelText('Turn off notifications'))
  expect(dispatched).toContainEqual(blockNotifications())
  act(() => void store.dispatch(setNotificationsPermission('BLOCKED')))
  expect(find('notifications of filled orders').ariaDisabled).toBe('true')
  fireEvent.click(screen.getByLabelText('Turn on notifications'))
  expect(dispatched).toContainEqual(requestNotificationsPermission())
  // Nobody has allowed them.
  expect(screen.getByLabelText('Turn on notifications')).toBeTruthy()
})

it('sends a choice at once when the page is left', async () => {
  const { dispatched } = await open()
  fireEvent.click(find('Turn off notifications of filled orders'))
  vi.spyOn(document, 'visibilityState', 'get').mockReturnValue('hidden')
  act(() => void document.dispatchEvent(new Event('visibilitychange')))
  expect(dispatched).toContainEqual(updateNotificationPreferences('order-filled', false, 'zim'))
})
