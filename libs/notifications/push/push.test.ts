/*
 * Runs the push effects in a real store against a made-up messaging platform and a clock that the
 * tests move on. The first tests follow tokens and listeners through signing in, leaving and
 * granting permission; the later ones check which toasts appear and where a tapped message leads.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { setAuthenticated, setCsrfAuth } from '@veltra/authentication/auth'
import { ToastService } from '@veltra/common-components/toast'
import { signOut } from '@veltra/framework/signOut'
import { syncStorageService } from '@veltra/framework/storage'
import { navigationService } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import * as links from '@veltra/platform/links'
import type { PushMessage } from '@veltra/platform/pushMessages'
import { createClock } from '@veltra/testing/runEffect'
import { startStore } from '@veltra/testing/startStore'
import { setAccountSettings } from '@veltra/user-account/actions'
import { notificationPermissionsGranted } from '../permission/actions'
import { registerDeviceToken } from '../preferences/actions'
import { refetchActivePriceAlerts } from '../priceAlerts/actions'
import { createPushEffects } from './effects'
import { openPushMessage } from './openPushMessage'

const ALERT: PushMessage = {
  id: '1',
  title: 'BTC/USD',
  data: { type: 'TextNotification', scope: 'price-alerts', deeplink: 'veltrazim://goToPair/BTC/USD' },
}

/**
 * Each call gives a fresh store and platform, but the storage is common to all tests.
 */
const start = ({ isPermitted = true } = {}) => {
  const clock = createClock()
  let permitted = isPermitted
  // Counts successful deletions and names the token after them, so a new number proves that the
  // old token was deleted in between.
  let tokens = 0
  const stop = vi.fn()
  const pushes = {
    getToken: vi.fn(async () => `token ${tokens}`),
    deleteToken: vi.fn(async () => void tokens++),
    onToken: () => stop,
    onMessage: vi.fn((_listener: (message: PushMessage) => void) => stop),
    onOpened: () => stop,
    takeLaunching: vi.fn(async () => undefined),
  }
  const { store, dispatched } = startStore(createPushEffects(pushes, async () => permitted, clock))
  return {
    clock,
    pushes,
    dispatched,
    // The user counts as known once the account settings are there, too; passing time then lets
    // the pending promises settle.
    async signIn(username: string) {
      store.dispatch(setAuthenticated(true))
      store.dispatch(setCsrfAuth('held'))
      store.dispatch(setAccountSettings({ username } as never))
      await clock.pass()
    },
    async leave() {
      store.dispatch(signOut('Valid'))
      store.dispatch(setAuthenticated(false))
      await clock.pass()
    },
    async allow() {
      permitted = true
      store.dispatch(notificationPermissionsGranted())
      await clock.pass()
    },
    // Reads the registrations from the dispatched actions, in their order.
    getTokens: () =>
      dispatched
        .filter(({ type }) => type === registerDeviceToken.type)
        .map(({ payload }) => (payload as { token: string }).token),
  }
}

// The holder of the token lies in this storage and would otherwise reach the next test as another
// user.
beforeEach(() => syncStorageService.clearAll())

it('gives each user a token of their own', async () => {
  const { getTokens, leave, pushes, signIn } = start()
  await signIn('maya')
  await leave()
  expect(pushes.deleteToken).toHaveBeenCalledOnce()
  await signIn('jonas')
  // Leaving raised the count from 0 to 1, so the second user's token has the new name.
  expect(getTokens()).toEqual(['token 0', 'token 1'])
})

it('gives nobody else the token that could not be deleted', async () => {
  const { getTokens, leave, pushes, signIn } = start()
  await signIn('maya')
  // Replaces one call, so the counter stays at 0 and the first user remains the holder. The next
  // sign-in deletes again, this time with success, and "token 1" follows.
  pushes.deleteToken.mockRejectedValueOnce(new Error('Network Error'))
  await leave()
  expect(pushes.deleteToken).toHaveBeenCalledTimes(1)
  await signIn('jonas')
  expect(getTokens()).toEqual(['token 0', 'token 1'])
})

it('hears notices without a token, too, but none that are still sent to the user before', async () => {
  const { leave, pushes, signIn } = start()
  // The holder is stored before the token is requested. So even after this failure, leaving tries
  // to delete, and the next user is kept from listening while that fails.
  pushes.getToken.mockRejectedValue(new Error('Network Error'))
  await signIn('maya')
  expect(pushes.onMessage).toHaveBeenCalledOnce()
  pushes.deleteToken.mockRejectedValue(new Error('Network Error'))
  await leave()
  await signIn('jonas')
  // Still the one call from the first user: the second got no listener.
  expect(pushes.onMessage).toHaveBeenCalledOnce()
})

it('begins once the user allows notifications, and that once', async () => {
  const { allow, getTokens, leave, pushes, signIn } = start({ isPermitted: false })
  await signIn('maya')
  expect(getTokens()).toEqual([])
  await allow()
  // The second grant changes nothing, as the first token has ended the asking.
  await allow()
  expect(getTokens()).toEqual(['token 0'])
  await leave()
  expect(pushes.deleteToken).toHaveBeenCalledOnce()
})

it('shows what arrives while the app is in front', async () => {
  const show = vi.spyOn(ToastService, 'show').mockReturnValue()
  const { clock, dispatched, pushes, signIn } = start()
  await signIn('maya')
  // The listener that the effects handed to the platform; calling it plays the part of an arriving
  // message.
  const receive = pushes.onMessage.mock.calls[0]![0]
  receive({ id: '0', data: {} })
  expect(show).not.toHaveBeenCalled()
  receive(ALERT)
  // As long as the effects wait for further alerts to join the first.
  await clock.pass(300)
  expect(show).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ title: 'BTC/USD' }))
  expect(dispatched).toContainEqual(refetchActivePriceAlerts())

  // Three alerts at once make one more toast, two in total, and the repeated title is named once.
  for (const title of ['BTC/USD', 'ETH/USD', 'BTC/USD']) receive({ ...ALERT, title })
  await clock.pass(300)
  expect(show).toHaveBeenCalledTimes(2)
  expect(show).toHaveBeenLastCalledWith(expect.objectContaining({ text: 'BTC/USD, ETH/USD' }))
})

// Each row holds the rule, what changes in the data of the sample alert, and the outcome: a list
// for the market navigated to, a text for the link opened, undefined for neither.
it.each([
  ['a price alert leads to its market', {}, ['XBT', 'USD']],
  ['one of a future leads nowhere', { market_type: 'futures' }, undefined],
  ['a message of another kind does neither', { type: 'silent' }, undefined],
  ['others open their link', { scope: 'order-filled' }, 'veltrazim://goToPair/BTC/USD'],
  ['also a plain page', { scope: 'order-filled', deeplink: 'http://example.com' }, 'http://example.com'],
  ['a program is no link', { scope: 'order-filled', deeplink: 'javascript:alert(1)' }, undefined],
])('%s', async (_rule, data, expected) => {
  vi.spyOn(navigationService, 'isReady').mockReturnValue(true)
  const navigate = vi.spyOn(navigationService, 'navigate').mockReturnValue()
  const openLink = vi.spyOn(links, 'openLink').mockResolvedValue(undefined)
  // Calls from an earlier row must not count in this one.
  navigate.mockClear()
  openLink.mockClear()
  await openPushMessage({ ...ALERT, data: { ...ALERT.data, ...data } })
  // Without a list both names stay undefined, and no navigation is expected.
  const [baseSymbol, quoteSymbol] = Array.isArray(expected) ? expected : []
  expect(navigate.mock.calls).toEqual(
    baseSymbol ? [[Routes.AssetPairDetails, { baseSymbol, quoteSymbol }]] : [],
  )
  expect(openLink.mock.calls).toEqual(typeof expected === 'string' ? [[expected]] : [])
})
