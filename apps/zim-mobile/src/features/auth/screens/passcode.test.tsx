import { act, fireEvent, screen } from '@testing-library/react'
import { expect, it } from 'vitest'
import { loginSuccess, setAuthenticated, setCsrfAuth } from '@veltra/authentication/auth'
import {
  loadRequiredAppStartData,
  loadUserSession,
  saveSession,
  setHasPasscode,
  setInvalidPasscode,
  setShowPasscodeScreen,
} from '@veltra/authentication/zimAuth'
import { setWasCreatePasscodeScreenShown } from '@veltra/app-shared/appState/actions'
import type { Action } from '@veltra/framework/createAction'
import { addLoadingAction, markLoadingFailed, removeLoadingAction } from '@veltra/framework/loading'
import { getCurrentRoute } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { renderScreen } from '../../../testing'
import { PasscodeCreation } from './PasscodeCreation'
import { PasscodeLogin } from './PasscodeLogin'
import { RetryBiometrics } from './RetryBiometrics'

const type = (value: string) => fireEvent.change(screen.getByLabelText(/passcode/), { target: { value } })
const countFilled = () => screen.queryAllByTestId('filled-dot').length

it('unlocks with six digits, and starts each try anew', () => {
  const { store, dispatched } = renderScreen(PasscodeLogin)
  type('12345')
  type('12345x')
  expect(countFilled()).toBe(5)
  expect(dispatched).toEqual([])

  type('123456')
  type('12345')
  type('123457')
  expect(dispatched).toEqual([loadUserSession('123456'), loadUserSession('123457')])

  act(() => void store.dispatch(addLoadingAction(loadUserSession.type)))
  type('12345')
  expect(countFilled()).toBe(6)
  expect(screen.getByLabelText('Loading')).toBeTruthy()

  act(() => void store.dispatch(setInvalidPasscode()))
  expect(countFilled()).toBe(0)
})

it('warns from the third wrong passcode on', () => {
  const { store } = renderScreen(PasscodeLogin, setInvalidPasscode(), setInvalidPasscode())
  expect(screen.queryByText(/signed out/)).toBeNull()
  act(() => void store.dispatch(setInvalidPasscode()))
  expect(screen.getByText(/signed out/)).toBeTruthy()
})

const offerPasscode = () => renderScreen({ screen: PasscodeCreation, name: Routes.CreatePasscode })

it('goes on without a passcode for who skips it', async () => {
  const { dispatched } = offerPasscode()
  await act(async () => void fireEvent.click(screen.getByText('Skip')))
  expect(dispatched).toEqual([saveSession(), setWasCreatePasscodeScreenShown(true)])
  expect(getCurrentRoute()?.name).toBe(Routes.Root)
})

it('stays until a new passcode holds, and takes another when it could not be stored', async () => {
  const { store, dispatched } = offerPasscode()
  const send = (...actions: Action[]) => act(async () => actions.forEach(store.dispatch))
  type('123456')
  await send(addLoadingAction(saveSession.type))
  expect(screen.queryByText('Skip')).toBeNull()
  await send(markLoadingFailed(saveSession.type), removeLoadingAction(saveSession.type))
  expect(screen.getByText('Something went wrong')).toBeTruthy()
  expect(countFilled()).toBe(0)

  type('135790')
  await send(addLoadingAction(saveSession.type))
  expect(countFilled()).toBe(6)
  expect(getCurrentRoute()?.name).toBe(Routes.CreatePasscode)
  await send(setHasPasscode(true), removeLoadingAction(saveSession.type))
  expect(getCurrentRoute()?.name).toBe(Routes.Root)
  const passcodes = dispatched.filter(({ type: name }) => name === saveSession.type)
  expect(passcodes).toEqual([saveSession('123456'), saveSession('135790')])
})

it.each([
  ['made up a passcode', setHasPasscode(true), loadRequiredAppStartData()],
  ['gone on without one', saveSession(), saveSession()],
])('opens the account once another tab has %s', async (_, answer, expected) => {
  const { store, dispatched } = renderScreen(
    { screen: PasscodeCreation, name: Routes.CreatePasscode },
    setAuthenticated(true),
    setCsrfAuth('csrf'),
    loginSuccess(),
  )
  await act(async () => void store.dispatch(answer))
  expect(getCurrentRoute()?.name).toBe(Routes.Root)
  expect(dispatched).toEqual([answer, expected, setWasCreatePasscodeScreenShown(true)])
})

it.each([
  [true, [setShowPasscodeScreen(true), loadUserSession()]],
  [false, [loadUserSession()]],
])('asks for the passcode again only if there is one: %s', (hasPasscode, expected) => {
  const { dispatched } = renderScreen(RetryBiometrics, setHasPasscode(hasPasscode))
  fireEvent.click(screen.getByText('Try again'))
  expect(dispatched).toEqual(expected)
})
