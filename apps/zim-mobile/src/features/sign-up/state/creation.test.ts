import { afterAll, beforeAll, beforeEach, expect, it, vi } from 'vitest'
import { setVwebRequestConfig } from '@veltra/api/runtime/requestConfig'
import { VwebRequestError } from '@veltra/api/runtime/VwebRequestError'
import { segmentation } from '@veltra/api/segmentation'
import {
  accountCreationSubmitted,
  setCountry,
  setEmail,
  setPassword,
  setRegion,
  setUserName,
} from '@veltra/onboarding/state/accountActions'
import { createAccountErrorSelector } from '@veltra/onboarding/state/accountSelectors'
import { getCurrentDialog } from '@veltra/platform/dialogs'
import { createSandbox, type Sandbox } from '../../../../../sandbox/createSandbox'
import { startStore } from '../../../testing'
import { checkUsername } from './checkUsername'
import { createAccount, isCreatingAccountSelector } from './createAccount'
import { creationEffects } from './creation.effects'
import { readCreationFailure } from './creationFailures'

let sandbox: Sandbox
/** What becomes of the next request of this kind. */
let fault: { method: string; isSent: boolean } | undefined

beforeAll(() => {
  const send = fetch
  vi.stubGlobal('fetch', async (url: string, options: RequestInit) => {
    if (fault?.method !== (options.method ?? 'GET')) return send(url, options)
    if (fault.isSent) await send(url, options)
    fault = undefined
    throw new TypeError('Failed to fetch')
  })
})
beforeEach(async () => {
  localStorage.clear()
  for (let open = getCurrentDialog(); open; open = getCurrentDialog()) open.press({ text: '' })
  sandbox = await createSandbox()
  setVwebRequestConfig({ config: { domain: sandbox.url, segmentation } })
  return () => sandbox.close()
})
afterAll(() => vi.unstubAllGlobals())

const start = (email: string, password = 'green-window-84!') => {
  const { store, dispatched } = startStore(creationEffects)
  ;[setEmail(email), setPassword(password), setCountry('DE')].forEach(store.dispatch)
  return {
    ...store,
    settle: () => vi.waitFor(() => expect(isCreatingAccountSelector(store.getState())).toBe(false)),
    isOpen: () => dispatched.some(({ type }) => type === accountCreationSubmitted.type),
    getRefusedField: () => createAccountErrorSelector(store.getState())?.field,
  }
}
const getSent = () =>
  sandbox.requests
    .filter(({ method, path }) => method === 'POST' && path === '/account')
    .map(({ body }) => body)

it('opens one account with what holds by now, however often it is asked to', async () => {
  const app = start('olga@example.com')
  app.dispatch(setRegion('5'))
  app.dispatch(setRegion(''))
  app.dispatch(createAccount())
  app.dispatch(createAccount())
  await app.settle()
  expect(app.isOpen()).toBe(true)
  expect(getSent()).toEqual([expect.objectContaining({ email: 'olga@example.com', country: 'DE' })])
  expect(getSent()[0]).not.toHaveProperty('province')
})

it.each(['', 'olga.b'])('goes on with the account whose opening got no answer: %s', async username => {
  const app = start('olga@example.com')
  app.dispatch(setUserName(username))
  fault = { method: 'POST', isSent: true }
  app.dispatch(createAccount())
  await app.settle()
  expect([app.isOpen(), app.getRefusedField()]).toEqual([false, undefined])
  getCurrentDialog()?.press(getCurrentDialog()!.buttons.at(-1)!)
  await vi.waitFor(() => expect(app.isOpen()).toBe(true))
})

it('has a new code mailed to who opens the same account again, and to nobody else', async () => {
  const mailed = () => sandbox.mails.map(({ to }) => to)
  const app = start('olga@example.com')
  app.dispatch(createAccount())
  await app.settle()
  app.dispatch(createAccount())
  await vi.waitFor(() => expect(mailed()).toEqual(['olga@example.com', 'olga@example.com']))
  await app.settle()
  expect(app.getRefusedField()).toBeUndefined()

  localStorage.clear()
  const stranger = start('olga@example.com', 'purple-garden-61!')
  stranger.dispatch(createAccount())
  await vi.waitFor(() => expect(stranger.getRefusedField()).toBe('EMAIL'))
  expect(mailed()).toHaveLength(2)
})

it('lets the device that has opened an account begin it anew with another password', async () => {
  const app = start('olga@example.com')
  app.dispatch(setUserName('olga.b'))
  app.dispatch(createAccount())
  await app.settle()
  expect(await checkUsername('olga.b', 'olga@example.com')).toHaveProperty('isTaken', false)
  const restarted = start('olga@example.com', 'purple-garden-61!')
  restarted.dispatch(setUserName('olga.b'))
  restarted.dispatch(createAccount())
  await restarted.settle()
  expect([restarted.isOpen(), restarted.getRefusedField()]).toEqual([true, undefined])
  expect(sandbox.accounts.filter(({ email }) => email === 'olga@example.com')).toMatchObject([
    { password: 'purple-garden-61!' },
  ])
})

it.each(['GET', 'POST'])('takes nobody else’s account for one that was never opened: %s', async method => {
  const app = start('maya@example.com')
  fault = { method, isSent: false }
  app.dispatch(createAccount())
  await app.settle()
  app.dispatch(createAccount())
  await vi.waitFor(() => expect(app.getRefusedField()).toBe('EMAIL'))
  expect(app.isOpen()).toBe(false)
})

it.each([
  [429, 'RATE_LIMIT'],
  [451, 'REFUSED'],
  [500, 'GENERIC'],
])('tells a refusal without a reason from a lost connection: %i', (status, code) => {
  const error = new VwebRequestError('', { response: new Response(null, { status }) })
  expect(readCreationFailure(error).code).toBe(code)
})

it('says which field has to change', async () => {
  const app = start('olga@example.com', 'password-for-me-1!')
  app.dispatch(createAccount())
  await app.settle()
  expect(app.getRefusedField()).toBe('PASSWORD')
  expect(getCurrentDialog()?.buttons).toHaveLength(2)
})
