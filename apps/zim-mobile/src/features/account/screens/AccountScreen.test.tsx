import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import type { AccountSettings } from '@veltra/api/operations/accountRecords'
import type { DocumentsRecord } from '@veltra/api/operations/documents'
import { setAuthenticated, setCsrfAuth } from '@veltra/authentication/auth'
import { NO_ANSWER, setLoginError } from '@veltra/authentication/zimAuth'
import { markLoadingFailed } from '@veltra/framework/loading'
import { signOut } from '@veltra/framework/signOut'
import { getCurrentRoute } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { setDocuments } from '@veltra/onboarding/state/verificationActions'
import { getCurrentDialog } from '@veltra/platform/dialogs'
import { loadAccountSettings, setAccountProfile, setAccountSettings } from '@veltra/user-account/actions'
import { renderScreen } from '../../../testing'
import { GlsBlockInfoPanel } from '../settings/screens/GlsBlockInfoPanel'
import { AccountScreen } from './AccountScreen'

const SIGNED_IN = [setCsrfAuth('token'), setAuthenticated(true)]
const MAYA = { username: 'maya', email: 'maya@veltra.com' } as AccountSettings
/** Some are asked for, and none has been handed in. */
const NO_DOCUMENTS: DocumentsRecord = {
  documents_uploaded: [],
  documents_required: { 3: [{ key: 1, code: 'Identity', sub_types: [] }] },
  documents_optional: {},
}
const settingsWith = (more: object) => setAccountSettings({ ...MAYA, ...more })

const getRows = () => screen.getAllByRole('button').map(({ textContent }) => textContent)
const press = (name: string | RegExp) => fireEvent.click(screen.getByRole('button', { name }))

it('offers guests the ways in, and the settings that need no account', () => {
  renderScreen(AccountScreen)
  expect(getRows().slice(0, 6)).toEqual([
    'Create account',
    'Sign in',
    'Support',
    'Notifications',
    'Devices',
    'Settings',
  ])
  press('Devices')
  expect(getCurrentRoute()?.name).toBe(Routes.Login)
})

it('offers no new account to who waits for theirs, but lets them sign out', () => {
  renderScreen(AccountScreen, setLoginError(NO_ANSWER))
  expect(getRows()).toContain('Sign out')
  expect(getRows()).not.toContain('Create account')
  expect(getRows()).not.toContain('Sign in')
})

it.each([
  ['not verified', { tier_bucket: 'none' }, 'mayam•••@veltra.comGet verified'],
  ['not done', { tier_bucket: 'incomplete', first_name: 'Maya' }, 'mayam•••@veltra.comAction required'],
  ['verified', { tier_bucket: 'zim_personal' }, 'mayam•••@veltra.com'],
] as const)('tells who is signed in, and what is left to do when they are %s', (_, profile, row) => {
  const known = [settingsWith({}), setAccountProfile(profile), setDocuments(NO_DOCUMENTS)]
  renderScreen(AccountScreen, ...SIGNED_IN, ...known)
  expect(getRows()[0]).toBe(row)
})

it.each([
  [false, 'm•••@veltra.comGet verified'],
  [true, '········Get verified'],
])('hides the address also where it is the name, locked: %s', (settings_lock, row) => {
  const known = [settingsWith({ username: MAYA.email, settings_lock }), setDocuments(NO_DOCUMENTS)]
  renderScreen(AccountScreen, ...SIGNED_IN, ...known, setAccountProfile({ tier_bucket: 'none' }))
  expect(getRows()).toContain(row)
})

it('leads only to the reason while the settings are locked, and hides the address', () => {
  renderScreen(AccountScreen, ...SIGNED_IN, settingsWith({ settings_lock: true }))
  expect(getRows()).toEqual(expect.arrayContaining(['maya········', 'SecurityLocked', 'DevicesLocked']))
  press(/^Security/)
  expect(getCurrentRoute()?.name).toBe(Routes.GlsBlockInfoPanel)
})

it.each([Routes.Security, 'AccountClosureReason'] as const)(
  'shows %s to nobody whose settings are locked, however they get there',
  async name => {
    renderScreen({ name }, ...SIGNED_IN, settingsWith({ settings_lock: true }))
    await vi.waitFor(() => expect(getCurrentRoute()?.name).toBe(Routes.GlsBlockInfoPanel))
  },
)

it('asks whether the lock still holds when it keeps somebody back', () => {
  const { dispatched } = renderScreen(GlsBlockInfoPanel, ...SIGNED_IN, settingsWith({ settings_lock: true }))
  expect(dispatched).toContainEqual(loadAccountSettings())
})

it('warns of a missing second factor only once it is known to be missing', () => {
  const { store } = renderScreen(AccountScreen, ...SIGNED_IN)
  const getSecurity = () => getRows().find(row => row?.startsWith('Security'))
  expect(getSecurity()).toBe('Security')
  act(() => void store.dispatch(settingsWith({})))
  expect(getSecurity()).toBe('SecurityAdd second factor')
  act(() => void store.dispatch(settingsWith({ tfa: { main: { type: 'yubikey' } } })))
  expect(getSecurity()).toBe('Security')
})

it('says when the account could not be loaded, and loads it again', () => {
  const { dispatched } = renderScreen(
    AccountScreen,
    ...SIGNED_IN,
    markLoadingFailed(loadAccountSettings.type),
  )
  press(/^We couldn’t load your account/)
  expect(dispatched).toContainEqual(loadAccountSettings())
})

it('signs out after a question, and shows the way in once nobody is signed in', async () => {
  const { store, dispatched } = renderScreen(AccountScreen, ...SIGNED_IN, settingsWith({}))
  press('Sign out')
  act(() => getCurrentDialog()?.cancel())
  expect(dispatched).not.toContainEqual(signOut('Valid'))

  press('Sign out')
  act(() => getCurrentDialog()?.press(getCurrentDialog()!.buttons[0]!))
  expect(dispatched).toContainEqual(signOut('Valid'))
  expect(getCurrentRoute()?.name).not.toBe(Routes.Login)
  act(() => void store.dispatch(setAuthenticated(false)))
  await waitFor(() => expect(getCurrentRoute()?.name).toBe(Routes.Login))
})
