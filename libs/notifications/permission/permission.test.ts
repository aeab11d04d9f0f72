/*
 * Runs the effects, service, selectors and sync against a scripted system permission, and checks
 * the notification state that results. Each test calls start for a store of its own, then asks,
 * blocks or changes the setting and reads the state back. Requests and changes work on the same
 * permission variable, so what one sets the other sees. The rule for the system's popup is mocked,
 * which lets a test count refusals as Android does.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest'
import type { SystemPermission } from '@veltra/platform/notificationPermission'
import { startStore } from '@veltra/testing/startStore'
import * as actions from './actions'
import { doesOSDisplayNativePopup } from './doesOSDisplayNativePopup'
import { createPermissionEffects } from './effects'
import { NotificationsService } from './NotificationsService'
import { shouldAskForNotificationPermissionSelector } from './selectors'
import { syncSystemNotificationPermissionStatus } from './syncSystemNotificationPermissionStatus'

// Vitest lifts this call above the imports, so the selectors get the mocked rule too.
vi.mock('./doesOSDisplayNativePopup')

/** A device whose system gives these answers, and an app that has been told of its settings so far. */
const start = (...answers: SystemPermission[]) => {
  let permission: SystemPermission = 'denied'
  const openSettings = vi.fn(async () => undefined)
  const system = {
    getNotificationPermission: async () => permission,
    // Takes the next scripted answer and makes it the current permission in one step. Once the
    // answers have run out, the permission stays as it is.
    requestNotificationPermission: async () => (permission = answers.shift() ?? permission),
  }
  const service = new NotificationsService(system, openSettings)
  const { store, dispatched } = startStore(createPermissionEffects(service))
  return {
    dispatched,
    openSettings,
    getState: () => store.getState().notifications,
    shouldAsk: () => shouldAskForNotificationPermissionSelector(store.getState()),
    async ask() {
      store.dispatch(actions.requestNotificationsPermission())
      // Before the first request there may be no loading entry; undefined isn't 0, so the wait
      // goes on until the request has both started and ended.
      await vi.waitFor(() =>
        expect(store.getState().loading[actions.requestNotificationsPermission.type]?.running).toBe(0),
      )
    },
    block: () => store.dispatch(actions.blockNotifications()),
    // Resolves when the sync has dispatched its answer. A grant starts a request that ends later,
    // which is why the tests wait for ALLOWED separately.
    async change(next: SystemPermission, isOfBrowser = false) {
      permission = next
      await syncSystemNotificationPermissionStatus(store, { service, isOfBrowser })
    },
  }
}

const onAndroid = () => vi.mocked(doesOSDisplayNativePopup).mockImplementation(timesDenied => timesDenied < 2)

beforeEach(() => {
  // Also replaces the implementation that onAndroid may have left from an earlier test.
  vi.mocked(doesOSDisplayNativePopup).mockReturnValue(true)
})

describe('the question', () => {
  it('is asked twice on Android, then the settings open', async () => {
    onAndroid()
    const { ask, getState, openSettings } = start('denied', 'blocked')
    await ask()
    expect(getState()).toMatchObject({ status: 'NOT_SET', timesDeniedNativePopup: 1 })
    await ask()
    expect(getState()).toMatchObject({ status: 'BLOCKED', timesDeniedNativePopup: 2 })
    expect(openSettings).not.toHaveBeenCalled()
    await ask()
    expect(openSettings).toHaveBeenCalledOnce()
  })

  // BLOCKED at a count of 0 isn't a counted refusal, so the count stays 0. The second request has
  // to open the settings although the mock still returns true.
  it('is asked once on an iPhone', async () => {
    const { ask, getState, openSettings, shouldAsk } = start('blocked')
    expect(shouldAsk()).toBe(true)
    await ask()
    expect(getState()).toMatchObject({ status: 'BLOCKED', timesDeniedNativePopup: 0 })
    expect(shouldAsk()).toBe(false)
    await ask()
    expect(openSettings).toHaveBeenCalledOnce()
  })

  it('tells that notifications may come', async () => {
    const { ask, dispatched, getState } = start('granted')
    await ask()
    expect(getState().status).toBe('ALLOWED')
    expect(dispatched).toContainEqual(actions.notificationPermissionsGranted())
  })
})

describe('a change in the system’s settings', () => {
  it('counts on a phone, both ways', async () => {
    const { change, getState, shouldAsk } = start()
    await change('granted')
    await vi.waitFor(() => expect(getState().status).toBe('ALLOWED'))
    // NOT_SET differs from the stored ALLOWED, so a reset follows. It ends in SNOOZED with a time
    // one month ahead, and the question isn't due.
    await change('denied')
    expect(getState()).toMatchObject({ status: 'SNOOZED', systemStatus: 'NOT_SET' })
    expect(shouldAsk()).toBe(false)
    await change('blocked')
    expect(getState().status).toBe('BLOCKED')
  })

  it('leaves what the user has blocked in the app', async () => {
    const { block, change, getState } = start()
    await change('granted')
    await vi.waitFor(() => expect(getState().status).toBe('ALLOWED'))
    block()
    // The system status is ALLOWED already and the app's status isn't NOT_SET, so the sync sends
    // no request and the block stays.
    await change('granted')
    expect(getState()).toMatchObject({ status: 'BLOCKED', systemStatus: 'ALLOWED' })
  })

  it('in a browser tells nothing that would silence the user’s phone', async () => {
    const { change, dispatched, getState } = start()
    await change('blocked', true)
    expect(getState()).toMatchObject({ status: 'BLOCKED', systemStatus: 'BLOCKED' })
    await change('denied', true)
    expect(getState().status).toBe('NOT_SET')
    const types = dispatched.map(({ type }) => type)
    expect(types).not.toContain(actions.blockNotifications.type)
    expect(types).not.toContain(actions.resetNotificationsStatus.type)
  })
})
