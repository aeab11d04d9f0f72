/*
 * Runs the preference effects in a store with a mocked client and a clock that the tests move by
 * hand. Actions go in through send, which then lets the clock pass, and the tests look at the
 * requests made, the actions dispatched or the switches as the selector reads them. The client's
 * usual answer never changes, whatever is sent to it, which is what the tests on failure and on
 * late answers build on.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import type { NotificationPreference } from '@veltra/api/operations/notifications'
import { STORAGE_KEY_NOTIFICATION_TYPE_ORDER_FILLED } from '@veltra/app-shared/storageKeys'
import { setAuthenticated, setCsrfAuth } from '@veltra/authentication/auth'
import type { Action } from '@veltra/framework/createAction'
import { syncStorageService } from '@veltra/framework/storage'
import { createClock } from '@veltra/testing/runEffect'
import { startStore } from '@veltra/testing/startStore'
import { preferenceNotSaved, setAccountSettings } from '@veltra/user-account/actions'
import {
  blockNotifications,
  setNotificationsPermission,
  setNotificationsSystemPermissionStatus,
} from '../permission/actions'
import * as actions from './actions'
import { createPreferencesEffects } from './effects'
import { isNotificationPreferenceScopeEnabled } from './selectors'

const preferenceOf = (scope: string, enabled: boolean, change = {}): NotificationPreference => ({
  channel: 'mobile',
  product: 'zim',
  scope,
  enabled,
  ...change,
})

const start = () => {
  const clock = createClock()
  // The price alerts are off for mail, not for phones, so they show whether the channel is
  // respected. The order-filled switch is off for phones.
  const client = {
    getUserNotificationPreferences: vi.fn(async () => ({
      data: {
        result: [
          preferenceOf('price-alerts', false, { channel: 'mail' }),
          preferenceOf('order-filled', false),
        ],
      },
    })),
    updateUserNotificationPreference: vi.fn(async (_change: { payload: object }) => ({ data: {} })),
    registerDeviceToken: vi.fn(async () => ({ data: {} })),
  }
  const { store, dispatched } = startStore(createPreferencesEffects(client as never, clock))
  return {
    clock,
    client,
    dispatched,
    // All actions are dispatched before the clock moves, so they reach the effects while earlier
    // requests are still open. Without arguments it just lets pending work go on.
    send: async (...sent: Action[]) => {
      sent.forEach(store.dispatch)
      await clock.pass()
    },
    isOn: (scope: actions.NotificationScope) =>
      isNotificationPreferenceScopeEnabled(store.getState(), { scope }),
    getChanges: () => client.updateUserNotificationPreference.mock.calls.map(([{ payload }]) => payload),
  }
}

const SIGN_IN = [
  setAuthenticated(true),
  setCsrfAuth('held'),
  setAccountSettings({ username: 'maya' } as never),
]

// The storage is shared by the whole module, so a key left by one test would start a migration in
// the next.
beforeEach(() => syncStorageService.clearAll())

// The first read fails, and with nothing loaded the switch reads on. The retry comes after the
// starting delay of 5000 milliseconds. Then order-filled is off, price-alerts stays on because its
// entry is for mail, and global is on because the answer doesn't mention it.
it('asks the exchange what the user wants on phones, until it answers', async () => {
  const { client, clock, isOn, send } = start()
  client.getUserNotificationPreferences.mockRejectedValueOnce(new Error('Network Error'))
  await send(...SIGN_IN, actions.loadNotificationPreferences())
  expect(isOn('order-filled')).toBe(true)
  await clock.pass(5000)
  expect([isOn('order-filled'), isOn('price-alerts'), isOn('global')]).toEqual([false, true, true])
})

it('tells the exchange when the user allows or blocks notifications, in that order', async () => {
  const { client, getChanges, send } = start()
  // Nobody is signed in yet, so the update is filtered out and isn't made up for after the
  // sign-in.
  await send(blockNotifications())
  expect(getChanges()).toEqual([])

  let answer = (_answer: { data: object }) => {}
  // Holds the first update open. The block has to wait in the queue until answer is called, which
  // is why one change is seen first and two afterwards.
  client.updateUserNotificationPreference.mockReturnValueOnce(new Promise(resolve => (answer = resolve)))
  await send(...SIGN_IN, setNotificationsPermission('ALLOWED'), blockNotifications())
  expect(getChanges()).toEqual([preferenceOf('global', true)])
  answer({ data: {} })
  await send()
  expect(getChanges()).toEqual([preferenceOf('global', true), preferenceOf('global', false)])
})

it.each([
  ['one from the app', 'ALLOWED', true],
  ['one from the system’s settings', 'BLOCKED', false],
] as const)(
  'says that a block wasn’t saved only when the user has just made it: %s',
  async (_, system, isTold) => {
    const { client, dispatched, send } = start()
    // The reads fail as well, so that no look at the stored preferences can pass the update off as
    // saved.
    client.updateUserNotificationPreference.mockRejectedValue(new Error('Network Error'))
    client.getUserNotificationPreferences.mockRejectedValue(new Error('Network Error'))
    // With ALLOWED as the system status the failed block is reported. With BLOCKED it counts as a
    // repeated one, and the failure stays silent.
    await send(...SIGN_IN, setNotificationsSystemPermissionStatus(system), blockNotifications())
    expect(dispatched.some(({ type }) => type === preferenceNotSaved.type)).toBe(isTold)
  },
)

it('moves the switch of an older version to the exchange, until that has it', async () => {
  const { client, getChanges, send } = start()
  syncStorageService.set(STORAGE_KEY_NOTIFICATION_TYPE_ORDER_FILLED, false)
  client.updateUserNotificationPreference.mockRejectedValueOnce(new Error('Network Error'))
  // The usual answer already has order-filled off, which would count as saved. With this read
  // failing too, the first attempt fails and the key stays.
  client.getUserNotificationPreferences.mockRejectedValueOnce(new Error('Network Error'))
  await send(...SIGN_IN)
  // Signing out and in again makes the same user count as new, so the migration runs a second
  // time. This time the update succeeds and the key is deleted.
  await send(setAuthenticated(false), ...SIGN_IN)
  expect(getChanges()).toEqual([preferenceOf('order-filled', false), preferenceOf('order-filled', false)])
  expect(syncStorageService.getBoolean(STORAGE_KEY_NOTIFICATION_TYPE_ORDER_FILLED)).toBeUndefined()
})

// The client goes on answering false after the change to true. The load right after the save is
// corrected by the choice just sent; the one 5000 milliseconds later is taken as it comes, so the
// switch reads off.
it('keeps a choice while the exchange still tells the old one', async () => {
  const { clock, isOn, send } = start()
  await send(...SIGN_IN, actions.updateNotificationPreferences('order-filled', true, 'zim'))
  expect(isOn('order-filled')).toBe(true)
  await clock.pass(5000)
  await send(actions.loadNotificationPreferences())
  expect(isOn('order-filled')).toBe(false)
})
