import { act, fireEvent, screen } from '@testing-library/react'
import { expect, it } from 'vitest'
import {
  loadUserSession,
  saveSession,
  setHasPasscode,
  setInvalidPasscode,
  setShowPasscodeScreen,
} from '@veltra/authentication/zimAuth'
import { setWasCreatePasscodeScreenShown } from '@veltra/app-shared/appState/actions'
import { addLoadingAction } from '@veltra/framework/loading'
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

it.each([
  ['made up', () => type('123456'), '123456'],
  ['skipped', () => fireEvent.click(screen.getByText('Skip')), undefined],
])('settles the question for a passcode once it is %s', async (_name, answer, passcode) => {
  const { dispatched } = renderScreen({ screen: PasscodeCreation, name: Routes.CreatePasscode })
  await act(async () => void answer())
  expect(dispatched).toEqual([saveSession(passcode), setWasCreatePasscodeScreenShown(true)])
  expect(getCurrentRoute()?.name).toBe(Routes.Root)
})

it.each([
  [true, [setShowPasscodeScreen(true), loadUserSession()]],
  [false, [loadUserSession()]],
])('asks for the passcode again only if there is one: %s', (hasPasscode, expected) => {
  const { dispatched } = renderScreen(RetryBiometrics, setHasPasscode(hasPasscode))
  fireEvent.click(screen.getByText('Try again'))
  expect(dispatched).toEqual(expected)
})
