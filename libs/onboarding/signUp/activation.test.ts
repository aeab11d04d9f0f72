import { afterAll, beforeAll, beforeEach, expect, it, vi } from 'vitest'
import { createAccount } from '@veltra/api/operations/account'
import { setVwebRequestConfig } from '@veltra/api/runtime/requestConfig'
import { segmentation } from '@veltra/api/segmentation'
import { appStateChanged } from '@veltra/app-shared/appShared'
import { isAuthenticatedSelector, setAuthenticated, setCsrfAuth } from '@veltra/authentication/auth'
import { sessionService } from '@veltra/authentication/sessionService'
import { solveChallenge } from '@veltra/authentication/signIn'
import { changeSession } from '@veltra/framework/session'
import { startStore } from '@veltra/testing/startStore'
import { createSandbox, type Sandbox } from '../../../apps/sandbox/createSandbox'
import { accountCreationSubmitted, setPassword, verifyEmail } from '../state/accountActions'
import { accountCreatedDateSelector, emailVerificationSelector } from '../state/accountSelectors'
import { signUpEffects } from './effects'

const EMAIL = 'olga@example.com'
const PASSWORD = 'green-window-8!'

let sandbox: Sandbox
let isAnswerLost = false

beforeAll(async () => {
  const send = fetch
  const cookies = new Map<string, string>()
  vi.stubGlobal('fetch', async (url: string, options: RequestInit) => {
    const cookie = Array.from(cookies, pair => pair.join('=')).join('; ')
    const response = await send(url, { ...options, headers: { ...options.headers, cookie } })
    for (const text of response.headers.getSetCookie()) {
      const [name = '', value = ''] = text.split(/[=;]/)
      cookies.set(name, value)
    }
    if (isAnswerLost && options.method === 'PUT') throw new TypeError('Failed to fetch')
    return response
  })
})
beforeEach(async () => {
  isAnswerLost = false
  sandbox = await createSandbox()
  setVwebRequestConfig({ config: { domain: sandbox.url, segmentation } })
  return () => sandbox.close()
})
afterAll(() => vi.unstubAllGlobals())

/** The app, right after the exchange has opened an account. */
const openAccount = async () => {
  const headers = await solveChallenge(new AbortController().signal)
  await createAccount({ payload: { email: EMAIL, password: PASSWORD, country: 'DE' }, headers })
  const { store, dispatched } = startStore(signUpEffects)
  store.dispatch(setPassword(PASSWORD))
  store.dispatch(accountCreationSubmitted())
  const read = () => emailVerificationSelector(store.getState())
  const enter = (code = '', hasCredentials = true) =>
    store.dispatch(verifyEmail(code, EMAIL, PASSWORD, hasCredentials))
  const settle = () => vi.waitFor(() => expect(read().loading).toBe(false))
  return { store, dispatched, read, enter, settle }
}
const getCode = () => sandbox.mails.at(-1)?.code
const errorOf = (reason: string) => `ONBOARDING.VERIFY_EMAIL.ERROR.${reason}`

it('signs a new user in with the right code, and forgets what was typed', async () => {
  const { store, read, enter, settle } = await openAccount()
  expect(accountCreatedDateSelector(store.getState())).toBeDefined()
  enter('000')
  await settle()
  expect(read().error).toBe(errorOf('INVALID_CODE'))

  enter(getCode())
  // The link of the e-mail may be pressed meanwhile.
  enter('000')
  await settle()
  expect(read()).toEqual({ loading: false, success: true })
  const state = store.getState()
  expect([isAuthenticatedSelector(state), accountCreatedDateSelector(state)]).toEqual([true, undefined])
  expect(JSON.stringify(state)).not.toContain(PASSWORD)
})

it('leaves the account of a stranger who has passed on their code', async () => {
  const headers = await solveChallenge(new AbortController().signal)
  const stranger = { email: 'eve@example.com', password: PASSWORD, country: 'DE' }
  await createAccount({ payload: stranger, headers })
  const foreignCode = getCode()
  const { store, read, enter, settle } = await openAccount()
  enter(foreignCode)
  await settle()
  expect(read().error).toBe(errorOf('INVALID_CODE'))
  expect(isAuthenticatedSelector(store.getState())).toBe(false)
  expect(await sessionService.isSessionStored()).toBe(false)
})

it('signs the user in when only the answer to the right code was lost', async () => {
  const { store, read, enter, settle } = await openAccount()
  isAnswerLost = true
  enter(getCode())
  await settle()
  expect(read().error).toBe(errorOf('CONNECTION'))
  isAnswerLost = false
  enter(getCode())
  await settle()
  expect(isAuthenticatedSelector(store.getState())).toBe(true)
})

it.each([
  ['Account:User locked', 'API_ERROR.GENERAL.USER_LOCKED'],
  [undefined, 'API_ERROR.GENERAL.BAD_REQUEST'],
])('takes a refusal for no lost connection: %s', async (error, text) => {
  const { read, enter, settle } = await openAccount()
  sandbox.setFaults({ refuse: [{ method: 'PUT', path: '/account', status: 403, error }] })
  enter(getCode())
  await settle()
  expect(read().error).toBe(text)
})

it('checks the credentials first that were typed after a restart', async () => {
  const { store, read, settle, enter } = await openAccount()
  store.dispatch(verifyEmail(getCode() ?? '', EMAIL, 'wrong', false))
  await settle()
  expect(read().error).toBe(errorOf('INVALID_CREDENTIALS'))
  enter(getCode(), false)
  await settle()
  expect(read().success).toBe(true)
})

it('takes no session from somebody who has signed in meanwhile', async () => {
  const { store, dispatched, read, enter } = await openAccount()
  enter(getCode())
  store.dispatch(setAuthenticated(true, 'somebody'))
  store.dispatch(setCsrfAuth('theirs'))
  changeSession()
  expect(read().loading).toBe(false)
  enter(getCode())
  await new Promise(resolve => setTimeout(resolve, 300))
  expect(store.getState().auth.csrfAuth).toBe('theirs')
  expect(dispatched.filter(({ type }) => type.endsWith('CREATION_SUCCESS'))).toEqual([])
})

it('lets the user begin anew once the code is too old, and not before', async () => {
  const { store } = await openAccount()
  const twoHours = 2 * 60 * 60 * 1000
  const created = Date.parse(accountCreatedDateSelector(store.getState()) ?? '')
  const comeBack = (at: number) => {
    vi.spyOn(Date, 'now').mockReturnValue(at)
    store.dispatch(appStateChanged('active'))
    return store.getState().onboarding.account.password
  }
  expect(comeBack(created + twoHours)).toBe(PASSWORD)
  expect(comeBack(created + twoHours + 1)).toBeNull()
  expect(accountCreatedDateSelector(store.getState())).toBeUndefined()
  vi.restoreAllMocks()
})
