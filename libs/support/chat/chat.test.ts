/*
 * Runs the chat effects in a store with the real messaging service, on top of a fake kit and a
 * clock that the tests move by hand. Signing in, leaving and opening are played through actions
 * and session changes; the checks look at kit calls, the unread count and the opening state. The
 * service is shared by all tests, so its initialized and loggedIn flags carry over from one to the
 * next.
 */
import { expect, it, vi } from 'vitest'
import { appStateChanged, connectionStatusChanged } from '@veltra/app-shared/appShared/actions'
import { setAuthenticated, setCsrfAuth } from '@veltra/authentication/auth'
import { moduleManager } from '@veltra/framework/moduleManager'
import { changeSession } from '@veltra/framework/session'
import { signOut } from '@veltra/framework/signOut'
import { getCurrentDialog } from '@veltra/platform/dialogs'
import type { SupportChat } from '@veltra/platform/supportChatKit'
import { createClock } from '@veltra/testing/runEffect'
import { startStore } from '@veltra/testing/startStore'
import { openZendesk } from './actions'
import { createInAppSupportEffects } from './effects'
import { zendeskOpeningSelector } from './selectors'
import { unreadMessages } from './unreadMessages'
import { ZendeskMessagingService } from './ZendeskMessagingService'

/**
 * Only the middle part is read, as the claims. An expiry an hour ahead lies beyond the five-minute
 * margin, so checkChatToken reports nothing.
 */
const TOKEN = `.${btoa(JSON.stringify({ exp: Date.now() / 1000 + 3600 }))}.`

/**
 * Replaced by the service's listener once it subscribes; calling it then plays a count sent by the
 * desk.
 */
let report = (_count: number) => {}
const kit = {
  initZendesk: vi.fn(async () => undefined),
  startChat: vi.fn(),
  loginUser: vi.fn(async (_jwt: string) => undefined),
  logoutUser: vi.fn(async () => undefined),
  getUnreadMessageCount: vi.fn(async () => 2),
  subcribeToUnreadMessageCountChanged: vi.fn(),
}
const chat = {
  kit,
  onUnreadMessageCountChanged: (listener: typeof report) => {
    report = listener
    return () => undefined
  },
} as unknown as SupportChat

moduleManager.configureModule('inAppSupport', {
  zendeskMessagingService: new ZendeskMessagingService(chat),
  enabledSelector: () => true,
})

const answer = async () => ({ data: { result: { jwt: TOKEN } } })

/** A user who has just signed in. */
const start = () => {
  // Forgets the calls of earlier tests, but the kit's implementations stay.
  vi.clearAllMocks()
  const clock = createClock()
  const getZendeskJwt = vi.fn(answer)
  const { store } = startStore(createInAppSupportEffects({ getZendeskJwt } as never, clock))
  const signIn = () => {
    changeSession()
    store.dispatch(setCsrfAuth('held'))
    store.dispatch(setAuthenticated(true))
  }
  // The session change is what makes the effects log the user out; the actions then bring the
  // state in line.
  const leave = () => {
    changeSession()
    store.dispatch(signOut('Valid'))
    store.dispatch(setAuthenticated(false))
  }
  signIn()
  store.dispatch(connectionStatusChanged('CONNECTED'))
  return { clock, getZendeskJwt, leave, signIn, store }
}

it('knows the user soon after the sign-in, and once for a burst of reasons', async () => {
  const { clock, getZendeskJwt, store } = start()
  await clock.pass(1000)
  expect(kit.loginUser).toHaveBeenCalledExactlyOnceWith(TOKEN)
  expect(unreadMessages.get()).toBe(2)
  // The second event comes 500 ms after the first and restarts the debounce of 1000 ms. Both lead
  // to one request, which makes two with that of the sign-in.
  store.dispatch(appStateChanged('active'))
  await clock.pass(500)
  store.dispatch(appStateChanged('active'))
  await clock.pass(1000)
  expect(getZendeskJwt).toHaveBeenCalledTimes(2)
  expect(kit.startChat).not.toHaveBeenCalled()
})

it('opens once the user is known, also at the third try', async () => {
  const { clock, store } = start()
  await clock.pass(1000)
  kit.loginUser.mockRejectedValueOnce(new Error()).mockRejectedValueOnce(new Error())
  store.dispatch(openZendesk())
  // Two refused logins cost 1000 ms each and the wait before showing 200 ms, so the chat opens at
  // 2200 ms and not a millisecond earlier.
  await clock.pass(2199)
  expect([kit.startChat.mock.calls.length, zendeskOpeningSelector(store.getState())]).toEqual([0, true])
  await clock.pass(1)
  expect([kit.startChat.mock.calls.length, zendeskOpeningSelector(store.getState())]).toEqual([1, false])
})

it('says that it can’t open, and tries again on request', async () => {
  const { clock, getZendeskJwt, store } = start()
  await clock.pass(1000)
  getZendeskJwt.mockRejectedValue(new Error('Gone'))
  store.dispatch(openZendesk())
  // The token request is tried at 0, 1000 and 2000 ms, and only the third failure is final.
  await clock.pass(2000)
  expect(zendeskOpeningSelector(store.getState())).toBe(false)
  getZendeskJwt.mockImplementation(answer)
  const dialog = getCurrentDialog()
  dialog?.press(dialog.buttons[0]!)
  await clock.pass(200)
  expect(kit.startChat).toHaveBeenCalledOnce()
})

it('opens for nobody but the user who asked', async () => {
  const { clock, leave, signIn, store } = start()
  store.dispatch(openZendesk())
  // Stops inside the 200 ms before the chat would show, so that leaving has an opening to cancel.
  await clock.pass(100)
  leave()
  signIn()
  // Leaves time for the next user's own background login, which must not open the chat.
  await clock.pass(5000)
  expect(kit.startChat).not.toHaveBeenCalled()
})

it('forgets a user who leaves, also while being told who that is', async () => {
  const { clock, leave } = start()
  await clock.pass(1000)
  leave()
  expect(kit.logoutUser).toHaveBeenCalled()
  expect(unreadMessages.get()).toBe(0)
  // Lets the logout finish. Were loggedIn still true, the next sign-in's session change would log
  // out again and break the check below that nobody was.
  await clock.pass()

  const late = start()
  let tell = () => {}
  // Keeps this one login pending until tell is called.
  kit.loginUser.mockReturnValueOnce(new Promise(resolve => (tell = () => resolve(undefined))))
  await late.clock.pass(1000)
  late.leave()
  // The login is still under way, so logoutUser finds nobody to log out.
  expect(kit.logoutUser).not.toHaveBeenCalled()
  // Once the login resolves, loginUser sees that its session is over and logs out by itself.
  tell()
  await late.clock.pass()
  // A late count is dropped, because loggedIn is false again.
  report(7)
  expect(kit.logoutUser).toHaveBeenCalled()
  expect(unreadMessages.get()).toBe(0)
})
