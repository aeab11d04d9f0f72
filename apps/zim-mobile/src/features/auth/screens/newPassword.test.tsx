import { act, fireEvent, screen } from '@testing-library/react'
import { expect, it } from 'vitest'
import { resetPassword, setResetPasswordError, setResetPasswordSuccess } from '@veltra/authentication/auth'
import { getCurrentRoute } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { renderScreen } from '../../../testing'
import { CreateNewPasswordAuth } from './CreateNewPasswordAuth'

const type = (label: string, value: string) =>
  fireEvent.change(screen.getByLabelText(label), { target: { value } })

it('sends the new password without a master key that is hidden, and shows its own outcome only', async () => {
  const { store, dispatched } = renderScreen(
    { screen: CreateNewPasswordAuth, name: Routes.CreateNewPassword, params: { key: 'k1' } },
    setResetPasswordSuccess(true),
  )
  expect(getCurrentRoute()?.name).toBe(Routes.CreateNewPassword)
  type('Username', 'ada12')
  type('New password', 'correct-horse-1')
  fireEvent.click(screen.getByRole('switch'))
  type('Master key', 'secret')
  fireEvent.click(screen.getByRole('switch'))
  fireEvent.click(screen.getByRole('button', { name: 'Continue' }))
  expect(dispatched.at(-1)).toEqual(resetPassword('k1', 'correct-horse-1', 'ada12'))

  await act(async () => void store.dispatch(setResetPasswordError(true)))
  expect(getCurrentRoute()?.name).toBe(Routes.ResetPasswordErrorPanel)
})
