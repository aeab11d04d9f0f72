import { afterAll, afterEach, beforeAll, beforeEach, expect, it, vi } from 'vitest'
import { API_AUTH_DEVICE_ERROR, API_AUTH_LOGIN_FAILED } from '@veltra/api/errorCodes'
import { readSettings } from '@veltra/api/operations/account'
import { setVwebRequestConfig } from '@veltra/api/runtime/requestConfig'
import { segmentation } from '@veltra/api/segmentation'
import { connectionStatusChanged } from '@veltra/app-shared/appShared'
import {
  approveDeviceLongToken,
  cancelLogin,
  isAuthenticatedSelector,
  login,
  setAuthenticated,
  startCheckDeviceApproval,
  stopCheckDeviceApproval,
} from '@veltra/authentication/auth'
import { setApiCsrf$ } from '@veltra/authentication/csrfAuth.effects'
import { authEffects } from '@veltra/authentication/effects'
import { SessionService, sessionService } from '@veltra/authentication/sessionService'
import {
  loadUserSession,
  saveSession,
  setHasPasscode,
  setInvalidPasscode,
} from '@veltra/authentication/zimAuth'
import { signOut } from '@veltra/framework/signOut'
import { keychainLogin } from '@veltra/platform/keychain'
import { sessionCookie } from '@veltra/platform/sessionCookie'
import { createSandbox, type Sandbox } from '../../../../../sandbox/createSandbox'
import { startStore } from '../../../testing'
import { effects } from '../effects'
import { startEffects } from '../startEffects'
import { tellSignedOut } from '../tellSignedOut'

vi.mock('../tellSignedOut', { spy: true })

const MAYA = 'sunny-market-42!'
const SOON = { interval: 10 }

let sandbox: Sandbox
let isOffline = false
/** Requests whose answers are held back, by path. */
const late = new Map<string, Promise<void>>()
const cookies = new Map<string, string>()

/** Keeps cookies from all code, as browsers do. */
const sendLikeBrowser = (send: typeof fetch) => async (url: string, options: RequestInit) => {
  if (isOffline) throw new TypeError('Failed to fetch')
  const abort = new Promise(resolve => options.signal?.addEventListener('abort', resolve))
  await Promise.race([abort, late.get(new URL(url).pathname.replace('/api/internal', ''))])
  if (options.signal?.aborted) throw new Error('Aborted')
  const isAnonymous = options.credentials === 'omit'
  const cookie = isAnonymous ? '' : [...cookies].map(pair => pair.join('=')).join('; ')
  const response = await send(url, { ...options, headers: { ...options.headers, cookie } })
  for (const line of isAnonymous ? [] : response.headers.getSetCookie()) {
    const [, name = '', value = ''] = /^([^=]+)=([^;]*)/.exec(line) ?? []
    if (value) cookies.set(name, value)
    else cookies.delete(name)
  }
  return response
}

const start = () => startStore([setApiCsrf$, ...authEffects, ...startEffects, ...effects])
type Started = ReturnType<typeof start>

const isSignedIn = ({ store }: Started) => isAuthenticatedSelector(store.getState())
const waitUntil = (isTrue: () => boolean) => vi.waitFor(() => expect(isTrue()).toBe(true), SOON)

const signIn = async (app: Started, ...credentials: Parameters<typeof login>) => {
  app.store.dispatch(login(...credentials))
  await waitUntil(() => !app.store.getState().auth.loggingIn)
  return app.store.getState().auth
}

beforeAll(async () => {
  sandbox = await createSandbox()
  setVwebRequestConfig({ config: { domain: sandbox.url, segmentation } })
  vi.stubGlobal('fetch', sendLikeBrowser(fetch))
})
beforeEach(async () => {
  await sessionService.clearSession()
  cookies.clear()
})
afterEach(() => {
  isOffline = false
  late.clear()
})
afterAll(() => sandbox.close())

it('signs in, and keeps nothing that opens the account where others could read it', async () => {
  const app = start()
  expect(await signIn(app, 'maya', 'wrong')).toMatchObject({
    authenticated: false,
    error: API_AUTH_LOGIN_FAILED,
  })
  expect(await signIn(app, 'maya', MAYA)).toMatchObject({ authenticated: true, error: undefined })
  expect((await readSettings()).data.result).toMatchObject({ username: 'maya' })

  const { csrfAuth = '' } = app.store.getState().auth
  const kept = JSON.stringify([app.store.getState(), { ...localStorage }, { ...sessionStorage }])
  expect(kept).not.toContain(MAYA)
  expect(kept).not.toContain(cookies.get('SESSID'))
  expect(JSON.stringify([{ ...localStorage }, { ...sessionStorage }])).not.toContain(csrfAuth)

  // After a reload the exchange tells what the app has forgotten.
  await sessionCookie.clear('')
  expect(await new SessionService().restoreSession()).toBe(csrfAuth)

  // The first request of the user tells why it is over.
  sandbox.setFaults({ endSessions: 'blocked' })
  await sessionCookie.clear('')
  expect(await new SessionService().restoreSession()).toBeTruthy()
})

it('asks for the second factor first, and signs in with it', async () => {
  const app = start()
  expect(await signIn(app, 'noah', 'quiet-harbour-17!')).toMatchObject({
    authenticated: false,
    tfaMethod: 'google_auth_totp',
  })
  expect(await signIn(app, 'noah', 'quiet-harbour-17!', '000000')).toMatchObject({
    error: API_AUTH_LOGIN_FAILED,
  })
  expect(await signIn(app, 'noah', 'quiet-harbour-17!', sandbox.codeOf('noah'))).toMatchObject({
    authenticated: true,
    tfaMethod: undefined,
  })
})

it('signs nobody in who has left the sign-in before its answer', async () => {
  const app = start()
  app.store.dispatch(login('maya', MAYA))
  app.store.dispatch(cancelLogin())
  expect(app.store.getState().auth.loggingIn).toBe(false)
  await expect(vi.waitFor(() => expect(isSignedIn(app)).toBe(true), { timeout: 1000 })).rejects.toThrow()
  expect(localStorage['veltra/keychain/login']).toBeUndefined()
})

it('goes on by itself once the link for a new device was opened', async () => {
  const app = start()
  expect(await signIn(app, 'lena', 'silver-river-63!')).toMatchObject({ error: API_AUTH_DEVICE_ERROR })
  app.store.dispatch(startCheckDeviceApproval('lena'))
  const link = new URL(sandbox.mails.at(-1)?.path ?? '', sandbox.url)
  app.store.dispatch(approveDeviceLongToken(link.searchParams.get('code') ?? ''))
  await waitUntil(() => isSignedIn(app))
  app.store.dispatch(stopCheckDeviceApproval())
})

it('signs out without the exchange, and has the session ended there as soon as it can be reached', async () => {
  const app = start()
  await signIn(app, 'maya', MAYA)
  isOffline = true
  app.store.dispatch(signOut('Valid'))
  await waitUntil(() => !app.store.getState().auth.authenticated)
  expect(localStorage['veltra/keychain/login']).toBeUndefined()
  expect(await sessionService.hasSession()).toBe(false)

  isOffline = false
  app.store.dispatch(connectionStatusChanged('CONNECTED'))
  // An attempt that was still on its way fails first, and is repeated five seconds later.
  await vi.waitFor(() => expect(readSettings()).rejects.toThrow('No session'), { ...SOON, timeout: 15_000 })
})

it('lets the next user in while the logout of the last one still waits for its answer', async () => {
  const app = start()
  await signIn(app, 'maya', MAYA)
  let answer = () => {}
  late.set('/pow', new Promise<void>(resolve => (answer = resolve)))
  app.store.dispatch(signOut('Valid'))
  await signIn(app, 'noah', 'quiet-harbour-17!', sandbox.codeOf('noah'))
  answer()
  await expect(vi.waitFor(() => expect(isSignedIn(app)).toBe(false), { timeout: 300 })).rejects.toThrow()
  expect((await readSettings()).data.result).toMatchObject({ username: 'noah' })
})

it.each<
  [
    string,
    {
      hasPasscode?: boolean
      tries?: number
      passcode?: string
      stored?: string | null | Error
      hasLostLock?: boolean
    },
    object,
  ]
>([
  ['opens the account', { stored: 'csrf' }, { csrfAuth: 'csrf' }],
  ['asks for the passcode', { hasPasscode: true, stored: 'csrf' }, { showPasscodeScreen: true }],
  [
    'counts a wrong passcode, and offers another try',
    { hasPasscode: true, passcode: '000000', stored: new Error('invalid.pin') },
    { passcodeTries: 1, loginError: 'invalid.pin', showBiometricsRetryScreen: true },
  ],
  [
    'signs out at the fifth passcode',
    { hasPasscode: true, tries: 4, stored: 'csrf' },
    { authenticated: false, told: 'SignedOut.wrongPasscodes' },
  ],
  [
    'asks for the password where the phone has lost its lock',
    { hasLostLock: true, stored: 'csrf' },
    { authenticated: false },
  ],
  ['counts no tries without a passcode', { tries: 9, stored: 'csrf' }, { csrfAuth: 'csrf' }],
  [
    'knows nobody whose session is gone, and asks for no passcode',
    { hasPasscode: true, stored: null },
    { authenticated: false, showPasscodeScreen: false },
  ],
])(
  'at the start %s',
  async (
    _title,
    { hasPasscode = false, tries = 0, passcode, stored = null, hasLostLock = false },
    expected,
  ) => {
    vi.spyOn(keychainLogin, 'hasLostLock').mockResolvedValue(hasLostLock)
    vi.spyOn(sessionService, 'isSessionStored').mockResolvedValue(stored !== null)
    vi.spyOn(sessionService, 'restoreSession').mockImplementation(async () => {
      if (stored instanceof Error) throw stored
      return stored
    })
    const { store } = start()
    store.dispatch(setAuthenticated(true, 'stored'))
    store.dispatch(setHasPasscode(hasPasscode))
    for (let count = 0; count < tries; count++) store.dispatch(setInvalidPasscode())
    store.dispatch(loadUserSession(passcode))
    await vi.waitFor(() => {
      const { auth, zimAuth, loading } = store.getState()
      expect(loading[loadUserSession.type]?.running).toBe(0)
      expect({ ...auth, ...zimAuth, told: vi.mocked(tellSignedOut).mock.lastCall?.[0] }).toMatchObject(
        expected,
      )
    }, SOON)
    vi.restoreAllMocks()
  },
)

it('counts each wrong passcode, however quickly they follow each other', async () => {
  vi.spyOn(sessionService, 'isSessionStored').mockResolvedValue(true)
  vi.spyOn(sessionService, 'restoreSession').mockRejectedValue(new Error('invalid.pin'))
  const { store } = start()
  store.dispatch(setHasPasscode(true))
  store.dispatch(loadUserSession('000000'))
  store.dispatch(loadUserSession('000001'))
  await vi.waitFor(() => expect(store.getState().zimAuth.passcodeTries).toBe(2), SOON)
  vi.restoreAllMocks()
})

it('asks for a new passcode only once the session is encrypted with it', async () => {
  const app = start()
  await signIn(app, 'maya', MAYA)
  let finish = () => {}
  vi.spyOn(sessionService, 'saveSession').mockReturnValue(new Promise(resolve => (finish = resolve)))
  app.store.dispatch(saveSession('135790'))
  expect(app.store.getState().zimAuth.hasPasscode).toBe(false)
  finish()
  await waitUntil(() => app.store.getState().zimAuth.hasPasscode)
  vi.restoreAllMocks()
})
