import { fireEvent, screen, waitFor } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { changePassword } from '@veltra/api/operations/account'
import { setVwebRequestConfig } from '@veltra/api/runtime/requestConfig'
import { VwebRequestError } from '@veltra/api/runtime/VwebRequestError'
import { segmentation } from '@veltra/api/segmentation'
import { renderScreen } from '@veltra/testing/renderScreen'
import { setAccountSettings } from '@veltra/user-account/actions'
import { ChangePassword } from './ChangePassword'

vi.mock('@veltra/api/operations/account', async original => ({
  ...(await original<object>()),
  changePassword: vi.fn(),
}))

const errors = {
  passwordsMustMatch: 'They differ',
  invalidCurrentPassword: 'Wrong current one',
  newPasswordSameAsCurrent: 'The old one again',
  changePasswordFailed: 'The old one counts',
  changePasswordFailedDescription: 'Not changed',
}
const translations = {
  title: 'Password',
  changePasswordButtonText: 'Change',
  currentPasswordLabel: 'Current',
  newPasswordLabel: 'New',
  retypePasswordLabel: 'Again',
  errors,
  passwordRequirements: {
    header: '',
    length: 'length',
    number: 'number',
    specialCharacter: 'sign',
    letter: 'letter',
  },
}

const type = (label: string, value: string) =>
  fireEvent.change(screen.getByLabelText(label), { target: { value } })

const show = (email = 'ada@example.com') => {
  const onSuccess = vi.fn()
  renderScreen(
    () => (
      <ChangePassword onBack={vi.fn()} onPressChangePasswordSuccess={onSuccess} translations={translations} />
    ),
    setAccountSettings({ email } as never),
  )
  type('Current', 'sunny')
  type('New', 'green-window-8!')
  type('Again', 'green-window-8!')
  return onSuccess
}

// With the new password nobody gets in.
vi.stubGlobal('fetch', async () =>
  Response.json({ errors: [{ errorClass: 'Auth', type: 'Login failed' }] }, { status: 401 }),
)
setVwebRequestConfig({ config: { domain: 'https://exchange.test', segmentation } })

const refuse = (reason: string, errorClass?: string) =>
  new VwebRequestError(reason, {
    response: new Response(undefined, { status: 400 }),
    vwebErrors: [{ errorClass, type: reason }],
  })
const refuseBarely = (status: number) =>
  new VwebRequestError('', { response: new Response(undefined, { status }) })

it.each([
  [refuse('Login failed'), errors.invalidCurrentPassword],
  [refuse('New password matches old password'), errors.newPasswordSameAsCurrent],
  [refuse('Permission denied'), errors.changePasswordFailedDescription],
  [refuse('User Locked', 'General'), 'Your account is locked. Contact support.'],
  [refuseBarely(429), 'Wait a few minutes, then try again.'],
  [refuseBarely(403), errors.changePasswordFailed],
  [new TypeError('Failed to fetch'), /^We couldn’t reach the exchange/],
])('tells why the password stays as it is: %s', async (error, text) => {
  vi.mocked(changePassword).mockRejectedValue(error)
  const onSuccess = show()
  fireEvent.click(screen.getByText('Change'))
  await screen.findByText(text)
  expect(onSuccess).not.toHaveBeenCalled()

  vi.mocked(changePassword)
    .mockClear()
    .mockResolvedValue({ data: { result: true } } as never)
  const button = screen.getByText('Change')
  fireEvent.click(button)
  fireEvent.click(button)
  await waitFor(() => expect(onSuccess).toHaveBeenCalledOnce())
  expect(changePassword).toHaveBeenCalledOnce()
  expect(screen.queryByText(text)).toBeNull()
})

it('doesn’t say that the old password counts when nobody can be asked', async () => {
  vi.mocked(changePassword).mockRejectedValue(new TypeError('Failed to fetch'))
  show('')
  fireEvent.click(screen.getByText('Change'))
  await screen.findByText('We got no answer')
  expect(screen.queryByText(errors.changePasswordFailed)).toBeNull()
})

it('ticks off what the new password has, and tells when the second one differs', () => {
  show()
  type('New', 'green window')
  expect(
    ['length', 'number', 'sign', 'letter'].map(
      rule => !!screen.queryByTestId(`requirementLabel.${rule}.tick`),
    ),
  ).toEqual([true, false, false, true])
  expect(screen.getByText('They differ')).toBeTruthy()
})
