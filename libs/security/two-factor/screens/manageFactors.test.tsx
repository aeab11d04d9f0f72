/*
 * Runs the screens that add, rename and remove second factors against faked API operations. A test
 * sets what the operations answer, renders a screen, acts as the user would, and then checks the
 * requests, the toasts or the callbacks. The mocks and handlers are shared by the whole module, so
 * `beforeEach` clears their calls and puts the usual answers back before each test.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import type { ComponentProps } from 'react'
import { beforeEach, expect, it, vi } from 'vitest'
import {
  confirmAccountTfa,
  createTwoFactorConfiguration,
  listTwoFactorConfigurations,
  removeTwoFactorConfiguration,
  updateTwoFactorConfiguration,
} from '@veltra/api/operations/secondFactors'
import { queryClient } from '@veltra/api/queryClient'
import { VwebRequestError } from '@veltra/api/runtime/VwebRequestError'
import { ToastService } from '@veltra/common-components/toast'
import { navigationService } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { securityKey } from '@veltra/platform/securityKey'
import { renderScreen } from '@veltra/testing/renderScreen'
import {
  listTwoFactorConfigurationsAllTfa as ALL,
  listTwoFactorConfigurationsFivePasskeys as FIVE_PASSKEYS,
} from '../samples'
import { AddAuthenticatorAppEnterCode } from './AddAuthenticatorAppEnterCode'
import { AddAuthenticatorAppQRCode } from './AddAuthenticatorAppQRCode'
import { Edit2FADescription } from './Edit2FADescription'
import { Passkeys } from './Passkeys'
import { Remove2FA } from './Remove2FA'

// With `spy`, an operation keeps its real code until a test gives it an answer, so whatever a
// screen calls needs one first.
vi.mock('@veltra/api/operations/secondFactors', { spy: true })
vi.mock('@veltra/platform/clipboard')

/**
 * Wraps a result the way the operations return it, under `data.result`. The cast to `never` lets
 * one helper serve operations with different answer types.
 */
const reply = (result: unknown) => ({ data: { result } }) as never
const toast = vi.spyOn(ToastService, 'show').mockReturnValue()
const register = vi.spyOn(securityKey, 'register')

const handlers = {
  onBack: vi.fn(),
  onPressOpenStepUp: vi.fn(),
  onPressEditPasskey: vi.fn(),
  onPressRemovePasskey: vi.fn(),
  onPressCannotRemoveLast2FAMethod: vi.fn(),
}

const addPasskey = {
  buttonText: 'Add',
  successToastTitle: 'Added',
  successToastText: '',
  errorToastTitle: 'Failed',
  errorToastText: '',
}
const passkeyItem = {
  crossDevicePasskey: 'Phone key',
  deviceBoundPasskey: 'Computer key',
  hardwareSecurityKey: 'Hardware key',
  menuButtons: { edit: 'Rename', remove: 'Remove' },
}
const translations = { title: 'Passkeys', text: '', sectionTitle: '', addPasskey, passkeyItem }

const STEP_UP_MISSING = new VwebRequestError('Step-up authentication required', {
  response: Response.json({}, { status: 400 }),
})

/**
 * Sets the list's answer before rendering, since the screen may read it at once. The answer stays
 * in force until a test replaces it. `props` comes last and so wins over the shared handlers.
 */
const show = (main: object[], props: Partial<ComponentProps<typeof Passkeys>> = {}) => {
  vi.mocked(listTwoFactorConfigurations).mockResolvedValue(reply({ main }))
  return renderScreen(() => <Passkeys {...handlers} translations={translations} {...props} />)
}

/**
 * Waits for the button, which needn't be there right after rendering.
 */
const pressAdd = async () => fireEvent.click(await screen.findByText('Add'))

// `clearAllMocks` forgets calls but keeps implementations. Without the lines below, a rejection
// set in one test, such as that of `register`, would reach the next.
beforeEach(() => {
  vi.clearAllMocks()
  vi.mocked(createTwoFactorConfiguration).mockResolvedValue(
    reply({ challenge: { publicKey: { challenge: 'C', rp: {} } } }),
  )
  vi.mocked(confirmAccountTfa).mockResolvedValue(reply(true))
  register.mockResolvedValue('{"id":"K"}')
})

/**
 * The complete list of confirmations that a test expects: exactly one, whose code is the string
 * that `register` resolves to. `toEqual` ignores undefined properties, so `sent()` also matches a
 * payload without `step_up`.
 */
const sent = (step_up?: string) => [
  [{ path: { id: 'main' }, payload: { step_up, code: '{"id":"K"}', description: undefined } }],
]

it('adds the first passkey at once, and reads the list again', async () => {
  show([])
  await pressAdd()
  await waitFor(() => expect(toast).toHaveBeenCalledWith(expect.objectContaining({ title: 'Added' })))
  expect(vi.mocked(confirmAccountTfa).mock.calls).toEqual(sent())
  // Counts the first read as well as those that follow the adding. The number is exact, so one
  // read too many fails too.
  expect(listTwoFactorConfigurations).toHaveBeenCalledTimes(3)
})

it('asks nobody to confirm who has no second factor, also when the list fails to load again', async () => {
  show([])
  await screen.findByText('Add')
  vi.mocked(listTwoFactorConfigurations).mockRejectedValue(STEP_UP_MISSING)
  // The empty list has been loaded by now. When a refetch fails, the query keeps its earlier data
  // beside the error, and the screen must go by that data.
  await act(() => queryClient.refetchQueries())
  await pressAdd()
  await waitFor(() => expect(createTwoFactorConfiguration).toHaveBeenCalled())
  expect(handlers.onPressOpenStepUp).not.toHaveBeenCalled()
})

it('asks who is protected to confirm first, and then goes on by itself, once', async () => {
  const { unmount } = show(ALL.result.main)
  await pressAdd()
  expect(handlers.onPressOpenStepUp).toHaveBeenCalledOnce()
  expect(createTwoFactorConfiguration).not.toHaveBeenCalled()
  unmount()

  const stepUpTokenParams = { token: 'T' }
  // Mounts and unmounts with the token, then mounts again with the same one. If both mounts used
  // it, `confirmAccountTfa` would be called twice and the comparison with the single call in
  // `sent('T')` would fail.
  show(ALL.result.main, { stepUpTokenParams }).unmount()
  show(ALL.result.main, { stepUpTokenParams })
  await screen.findByText('Hardware key')
  await waitFor(() => expect(vi.mocked(confirmAccountTfa).mock.calls).toEqual(sent('T')))
})

it.each([
  ['says nothing when the user cancels', 'CANCELLED', []],
  ['says when the device fails', 'Broken', [[expect.objectContaining({ title: 'Failed' })]]],
])('%s', async (_title, message, toasts) => {
  register.mockRejectedValue(new Error(message))
  show([])
  await pressAdd()
  await waitFor(() => expect(register).toHaveBeenCalled())
  // Waits until the button is no longer inside a disabled element. Checked earlier, an empty list
  // of toasts would prove nothing, as the failure might not have been handled yet.
  await waitFor(() => expect(screen.getByText('Add').closest('[aria-disabled="true"]')).toBeNull())
  expect(toast.mock.calls).toEqual(toasts)
})

it('says why the exchange takes no other passkey', async () => {
  vi.mocked(createTwoFactorConfiguration).mockRejectedValue(
    new VwebRequestError('', {
      response: new Response(null, { status: 400 }),
      vwebErrors: [{ errorClass: 'Account', type: 'Too many passkeys' }],
    }),
  )
  show([])
  await pressAdd()
  await waitFor(() =>
    expect(toast).toHaveBeenCalledWith(
      expect.objectContaining({ title: 'Failed', text: expect.stringMatching(/^You have as many passkeys/) }),
    ),
  )
})

it('asks who got their first second factor on another device to confirm, from the next try on', async () => {
  show([])
  await screen.findByText('Add')
  // The screen has already read an empty list, so the first press goes straight to the creation,
  // which is refused once. "Hardware key" appears when the list has been read again, and only the
  // second press opens the step-up.
  vi.mocked(listTwoFactorConfigurations).mockResolvedValue(reply(ALL.result))
  vi.mocked(createTwoFactorConfiguration).mockRejectedValueOnce(STEP_UP_MISSING)
  await pressAdd()
  await screen.findByText('Hardware key')
  await pressAdd()
  expect(handlers.onPressOpenStepUp).toHaveBeenCalledOnce()
})

it('takes five passkeys', async () => {
  show(FIVE_PASSKEYS.result.main)
  // This has to come first: before the list is there, a missing "Add" would say nothing about the
  // limit. Four of the five carry this name.
  expect(await screen.findAllByText('Computer key')).toHaveLength(4)
  expect(screen.queryByText('Add')).toBeNull()
})

// `as const` keeps the callback names as literal types, so that `handlers[called]` type-checks.
it.each([
  ['keeps the last second factor', 1, 'onPressCannotRemoveLast2FAMethod'],
  ['lets one of several be removed', 2, 'onPressRemovePasskey'],
] as const)('%s', async (_title, count, called) => {
  show(FIVE_PASSKEYS.result.main.slice(0, count))
  fireEvent.click(await screen.findByRole('button', { name: /YubiKey Hardware/ }))
  fireEvent.click(await screen.findByText('Remove'))
  await waitFor(() => expect(handlers[called]).toHaveBeenCalledOnce())
})

it('removes with the token that the user comes back with, and asks for another once that is refused', async () => {
  vi.mocked(removeTwoFactorConfiguration).mockRejectedValue(STEP_UP_MISSING)
  const main = [{ ...FIVE_PASSKEYS.result.main[0]!, id: 'F' }]
  vi.mocked(listTwoFactorConfigurations).mockResolvedValue(reply({ main }))
  const [onPressRemoveError, onPressOpenStepUp] = [vi.fn(), vi.fn()]
  renderScreen(() => (
    <Remove2FA
      id="F"
      stepUpTokenParams={REMOVAL}
      onPressOpenStepUp={onPressOpenStepUp}
      onPressRemoveSuccess={vi.fn()}
      onPressRemoveError={onPressRemoveError}
      translations={{ text: '', removeButtonText: 'Remove' }}
    />
  ))
  // Nobody has pressed "Remove" up to here, so the removal was started by the token alone. The
  // press further down must ask for a new token instead of sending `R` again.
  await waitFor(() => expect(onPressRemoveError).toHaveBeenCalledOnce())
  expect(removeTwoFactorConfiguration).toHaveBeenCalledWith({
    path: { variant: 'main', id: 'F' },
    payload: { step_up: 'R' },
  })
  fireEvent.click(screen.getByText('Remove'))
  await waitFor(() => expect(onPressOpenStepUp).toHaveBeenCalledOnce())
})

/**
 * The test above can use this although it stands below, because its body runs only after the
 * module has been evaluated. Being outside the render callback, it is the same object on every
 * render.
 */
const REMOVAL = { token: 'R' }

const WRONG_CODE = new VwebRequestError('General:Bad data', {
  response: Response.json({}, { status: 400 }),
  vwebErrors: [{ errorClass: 'General', type: 'Bad data' }],
})

it('calls a key copied only until the screen has a new one', async () => {
  const makeKey = (data: string) =>
    vi.mocked(createTwoFactorConfiguration).mockResolvedValue(reply({ data, setup_data: `otpauth:${data}` }))
  const texts = { continueButtonText: 'Continue', errorToastTitle: 'Failed', errorToastText: '' }
  const step = { title: '', text: '' }
  makeKey('K1')
  renderScreen(() => (
    <AddAuthenticatorAppQRCode
      onBack={vi.fn()}
      onPressContinue={() => navigationService.navigate(Routes.Account)}
      translations={{
        ...texts,
        copyCodeButtonText: 'Copy',
        copyCodeButtonSuccessText: 'Copied',
        steps: { getApp: step, copyCode: step, enterCode: step },
      }}
    />
  ))
  // Clicks again on each try until the copy succeeds. `queryAllByText` gives an empty array where
  // there is no button, so a try before that point doesn't throw on the lookup.
  await waitFor(() => {
    // It copies nothing before the key has come.
    screen.queryAllByText('Copy').forEach(button => fireEvent.click(button))
    expect(screen.getByText('Copied')).toBeTruthy()
  })
  // Set before leaving the screen, so that a key made from here on is `K2`. "Copy" must then
  // replace "Copied", which was true of `K1` only.
  makeKey('K2')
  fireEvent.click(screen.getByText('Continue'))
  act(() => navigationService.goBack())
  await screen.findByText('Copy')
})

it('finishes an authenticator app with its first code, and asks who takes long to confirm again', async () => {
  const [onAddAuthenticatorAppSuccess, onPressOpenStepUp] = [vi.fn(), vi.fn()]
  vi.mocked(listTwoFactorConfigurations).mockResolvedValue(reply({ main: [] }))
  // Refuses the first confirmation only; the second press gets the `true` from `beforeEach`. That
  // is why the check below looks at the last call, where `123 456` has become `123456`.
  vi.mocked(confirmAccountTfa).mockRejectedValueOnce(WRONG_CODE)
  const texts = { heading: '', text: '', pasteButtonText: 'Paste' }
  renderScreen(() => (
    <AddAuthenticatorAppEnterCode
      onBack={vi.fn()}
      onPressOpenStepUp={onPressOpenStepUp}
      onAddAuthenticatorAppSuccess={onAddAuthenticatorAppSuccess}
      translations={{ ...texts, codeLabel: 'Code', enterButtonText: 'Enter', invalidCodeError: 'Wrong code' }}
    />
  ))
  fireEvent.change(screen.getByLabelText('Code'), { target: { value: '123 456' } })
  fireEvent.click(screen.getByText('Enter'))
  await screen.findByText('Wrong code')
  fireEvent.click(screen.getByText('Enter'))
  await waitFor(() => expect(onAddAuthenticatorAppSuccess).toHaveBeenCalledOnce())
  expect(vi.mocked(confirmAccountTfa).mock.lastCall).toEqual([
    { path: { id: 'main' }, payload: { step_up: undefined, code: '123456' } },
  ])

  // By now the account has a second factor.
  vi.mocked(listTwoFactorConfigurations).mockResolvedValue(reply(ALL.result))
  // The press is repeated until the changed list has taken effect, so the callback may run more
  // than once and the check doesn't ask for a single call.
  await waitFor(() => {
    fireEvent.click(screen.getByText('Enter'))
    expect(onPressOpenStepUp).toHaveBeenCalled()
  })
})

it('saves a name with Enter, unless it is too long, and shows it before the list knows it', async () => {
  const onPressSaveSuccess = vi.fn()
  const getDescriptionLengthError = (length: number, maximum: number) => `${length} of ${maximum}`
  renderScreen(() => (
    <Edit2FADescription
      id="F"
      onPressSaveSuccess={onPressSaveSuccess}
      onPressSaveError={vi.fn()}
      translations={{ text: '', descriptionLabel: 'Name', saveButtonText: 'Save', getDescriptionLengthError }}
    />
  ))
  vi.mocked(updateTwoFactorConfiguration).mockResolvedValue(reply(true))
  const enter = (length: number) => {
    fireEvent.change(screen.getByLabelText('Name'), { target: { value: 'n'.repeat(length) } })
    fireEvent.keyDown(screen.getByLabelText('Name'), { key: 'Enter' })
  }
  // One character over the limit shows the error, and 255 is accepted. The single update counted
  // below proves that the name with 256 was never sent.
  enter(256)
  expect(screen.getByText('256 of 255')).toBeTruthy()
  enter(255)
  await waitFor(() => expect(onPressSaveSuccess).toHaveBeenCalledOnce())
  expect(updateTwoFactorConfiguration).toHaveBeenCalledOnce()

  // The list still answers with the old name for the same id `F`, so the new one can only come
  // from what the save has left behind.
  show([{ id: 'F', type: 'webauthn', description: 'Old name' }])
  expect(await screen.findByText('n'.repeat(255))).toBeTruthy()
})
