import { act, renderHook } from '@testing-library/react'
import i18next from 'i18next'
import type { PropsWithChildren } from 'react'
import { Provider } from 'react-redux'
import { createStore, type UnknownAction } from 'redux'
import { beforeEach, expect, it, vi } from 'vitest'
import { countUntilAnswered } from '@veltra/api/moneyUnderWay'
import { sentChanges } from '@veltra/api/transport'
import { navigationService, navigatorRef } from '@veltra/navigation/navigationService'
import { getPlace } from '@veltra/navigation/place'
import { Routes } from '@veltra/navigation/Routes'
import { getCurrentDialog } from '@veltra/platform/dialogs'
import { getLogoutHandler } from '../api/logout'
import { useSetLogoutHandlerOnSessionEnd } from './useSetLogoutHandlerOnSessionEnd'

const launch = vi.hoisted(() => ({ url: null as string | null }))
vi.mock('@veltra/platform/links', async load => ({
  ...(await load<object>()),
  getInitialLink: async () => launch.url,
}))

const isReady = vi.spyOn(navigationService, 'isReady')
const navigate = vi.spyOn(navigationService, 'navigate').mockReturnValue()
const reset = vi.spyOn(navigationService, 'reset').mockReturnValue()
const getCurrentRoute = vi.spyOn(navigationService, 'getCurrentRoute')

const setUp = ({ isSignedIn = true, isLoggingOut = false } = {}) => {
  const signOuts: unknown[] = []
  const auth = (signedIn: boolean) => ({
    auth: { authenticated: signedIn, csrfAuth: 'x', fdtId: 'maya', loggingOut: isLoggingOut },
  })
  const store = createStore((state: object = auth(isSignedIn), action: UnknownAction) => {
    if (action.type === 'AUTH/SIGN_OUT') signOuts.push(action.payload)
    return action.type === 'SET' ? auth(action.isSignedIn as boolean) : state
  })
  const wrapper = ({ children }: PropsWithChildren) => <Provider store={store}>{children}</Provider>
  renderHook(useSetLogoutHandlerOnSessionEnd, { wrapper })
  const setSignedIn = (to: boolean) => act(() => void store.dispatch({ type: 'SET', isSignedIn: to }))
  return { signOuts, setSignedIn }
}
const endSession = async (isBlocked?: boolean) => getLogoutHandler()?.(isBlocked)

beforeEach(() => {
  for (let open = getCurrentDialog(); open; open = getCurrentDialog()) open.cancel()
  vi.clearAllMocks()
  launch.url = null
  isReady.mockReturnValue(true)
  getCurrentRoute.mockReturnValue({ key: 'a', name: Routes.Balances })
})

it('signs out once, however many requests fail, and again after the next sign-in', async () => {
  const { signOuts, setSignedIn } = setUp()
  expect(await Promise.all([endSession(), endSession(true)])).toEqual([true, false])
  expect(signOuts).toEqual([{ currentSessionState: 'Invalid' }])
  expect(navigate.mock.calls).toEqual([[Routes.Markets]])

  setSignedIn(false)
  expect(await endSession()).toBe(false)
  setSignedIn(true)
  expect(await endSession()).toBe(true)
})

it('tells who hasn’t asked for it, and remembers for them alone where they were', async () => {
  const state = { routes: [{ name: Routes.Root, state: { routes: [{ name: Routes.Balances }] } }] }
  navigatorRef.current = { getRootState: () => state } as never
  setUp({ isLoggingOut: true })
  await endSession()
  expect([getCurrentDialog(), getPlace('maya')]).toEqual([undefined, undefined])

  setUp()
  await endSession()
  expect(getCurrentDialog()?.buttons).toHaveLength(2)
  expect(JSON.stringify(getPlace('maya'))).toContain(Routes.Balances)

  setUp()
  await endSession()
  expect(getPlace('noah')).toBeUndefined()
  navigatorRef.current = null
})

it('tells who was about to send money whether they may have done so', async () => {
  vi.spyOn(i18next, 't').mockImplementation(((key: string) => key) as never)
  const expectReason = async (reason: string) => {
    setUp()
    await endSession()
    expect(getCurrentDialog()?.message).toBe(reason)
    getCurrentDialog()?.cancel()
  }
  let answer = () => {}
  const { signal } = new AbortController()
  const answered = countUntilAnswered(new Promise<void>(resolve => (answer = resolve)), signal)
  await expectReason('SignedOut.nothingSent')
  sentChanges.add(signal)
  await expectReason('API_ERROR.FUNDING.OUTCOME_UNKNOWN')
  answer()
  await answered
  await expectReason('SignedOut.message')
})

it('moves nobody who is signed out', async () => {
  const { signOuts } = setUp({ isSignedIn: false })
  expect(await endSession()).toBe(false)
  expect(navigate).not.toHaveBeenCalled()
  expect(signOuts).toEqual([])
})

it('explains a blocked session, and closes what the user had open in the account', async () => {
  setUp()
  await endSession(true)
  const explanation = { name: Routes.Login, params: { screen: Routes.SessionBlocked } }
  expect(reset).toHaveBeenCalledWith({ index: 1, routes: [{ name: Routes.Root }, explanation] })

  const { signOuts } = setUp({ isSignedIn: false })
  await endSession(true)
  expect(navigate.mock.calls).toEqual([[Routes.Login, { screen: Routes.SessionBlocked }]])
  expect(signOuts).toEqual([{ currentSessionState: 'Absent' }])
})

it('leaves the session to a later failure while there is no navigation yet', async () => {
  const { signOuts } = setUp()
  isReady.mockReturnValueOnce(false)
  expect(await endSession()).toBe(false)
  expect(signOuts).toEqual([])
  expect(await endSession()).toBe(true)
})

it('stays on the account, and starts anew where a link led to a private screen', async () => {
  getCurrentRoute.mockReturnValue({ key: 'a', name: Routes.AccountMain })
  setUp()
  await endSession()
  expect(navigate).not.toHaveBeenCalled()

  launch.url = 'veltrazim://goToStake'
  setUp()
  await endSession()
  expect(reset).toHaveBeenCalledWith({ index: 0, routes: [{ name: Routes.Root }] })
})
