import { act, fireEvent, screen } from '@testing-library/react'
import { expect, it } from 'vitest'
import {
  API_ACCOUNT_NO_PENDING_REQUEST,
  API_CONNECTION_ERROR,
  API_GENERAL_PERMISSION_DENIED,
  API_GENERAL_USER_LOCKED,
} from '@veltra/api/errorCodes'
import {
  resetPassword,
  setAuthenticated,
  setResetPasswordError,
  setResetPasswordSuccess,
} from '@veltra/authentication/auth'
import { signOut } from '@veltra/framework/signOut'
import { getCurrentRoute } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { renderScreen } from '../../../testing'
import { CreateNewPasswordAuth } from './CreateNewPasswordAuth'
import { CreateNewPasswordSuccess } from './CreateNewPasswordSuccess'
import { ResetPasswordErrorPanel } from './ResetPasswordErrorPanel'

const type = (label: string, value: string) =>
  fireEvent.change(screen.getByLabelText(label), { target: { value } })

it('sends the new password without a master key that is hidden, and shows its own outcome only', async () => {
  const { store, dispatched } = renderScreen(
    { screen: CreateNewPasswordAuth, name: Routes.CreateNewPassword, params: { key: 'k1' } },
    setResetPasswordSuccess(true),
  )
  expect(getCurrentRoute()?.name).toBe(Routes.CreateNewPassword)
  type('Email or username', 'ada12')
  type('New password', 'correct-horse-1')
  fireEvent.click(screen.getByRole('switch'))
  type('Master key', 'secret')
  fireEvent.click(screen.getByRole('switch'))
  fireEvent.click(screen.getByRole('button', { name: 'Continue' }))
  expect(dispatched.at(-1)).toEqual(resetPassword('k1', 'correct-horse-1', 'ada12'))

  await act(async () => void store.dispatch(setResetPasswordError(true)))
  expect(getCurrentRoute()?.name).toBe(Routes.ResetPasswordErrorPanel)
})

it.each([
  [false, API_GENERAL_USER_LOCKED, /^Your account is locked/],
  [false, undefined, /^Check your details/],
  [false, API_ACCOUNT_NO_PENDING_REQUEST, /^This link has expired or was used/],
  [false, API_GENERAL_PERMISSION_DENIED, /^The master key is missing or wrong/],
  [true, API_CONNECTION_ERROR, /^Your new password may count/],
])('explains why a reset has failed (unknown: %s, %o)', (isUnknown, reason, text) => {
  renderScreen(ResetPasswordErrorPanel, setResetPasswordError(true, isUnknown, reason))
  expect(screen.getByText(text)).toBeTruthy()
})

it('signs out whoever used the app when the link was followed, so that nobody takes their account for another', () => {
  const { dispatched } = renderScreen(
    { screen: CreateNewPasswordSuccess, name: Routes.CreateNewPasswordSuccess },
    setAuthenticated(true),
  )
  fireEvent.click(screen.getByRole('button', { name: 'Sign in' }))
  expect(dispatched).toContainEqual(signOut('Invalid'))
})
