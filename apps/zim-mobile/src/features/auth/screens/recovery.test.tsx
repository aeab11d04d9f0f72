import { act, fireEvent, screen } from '@testing-library/react'
import { afterEach, expect, it, vi } from 'vitest'
import { setVwebRequestConfig } from '@veltra/api/runtime/requestConfig'
import { segmentation } from '@veltra/api/segmentation'
import { setFeatureFlags } from '@veltra/app-shared/appShared'
import { getCurrentRoute, navigationService } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { renderScreen } from '../../../testing'
import { SignInForgotPassword } from './SignInForgotPassword'

afterEach(() => vi.unstubAllGlobals())

const answerWith = (status: number, reply: object) => {
  const send = vi.fn(async (url: string, _options: RequestInit) =>
    url.endsWith('/session')
      ? Response.json({ result: { challenge2: '0:a' } })
      : Response.json(reply, { status }),
  )
  vi.stubGlobal('fetch', send)
  setVwebRequestConfig({ config: { domain: 'https://exchange.test', segmentation, csrf: {} } })
  return send
}
const type = (label: string, value: string) =>
  fireEvent.change(screen.getByLabelText(label), { target: { value } })
const press = (name: string) => fireEvent.click(screen.getByRole('button', { name }))

const NAME = 'Username (if you chose one)'

it.each([
  ['with both', 'Username', { leavesOut: false }, { email: 'ada@example.com', username: 'ida' }],
  [
    'with both for who chose a name',
    NAME,
    { leavesOut: false },
    { email: 'ada@example.com', username: 'ida' },
  ],
  ['with the address for who has no name', NAME, { leavesOut: true }, { email: 'ada@example.com' }],
  ['with the address, where that is enough', undefined, { leavesOut: false }, { email: 'ada@example.com' }],
])('asks for a reset link %s, without the blanks around them', async (_, label, { leavesOut }, payload) => {
  const send = answerWith(200, { result: true })
  const flags = { forgotPasswordWithoutUsername: !label, usernameRemovalEnabled: label === NAME }
  renderScreen({ screen: SignInForgotPassword, name: Routes.SignInForgotPassword }, setFeatureFlags(flags))
  if (label) type(label, ' ida ')
  type('Email', 'ada@')
  press('Reset password')
  expect(send).not.toHaveBeenCalled()
  screen.getByText(/^Enter the whole address/)

  if (label) type(label, leavesOut ? ' ' : ' ida ')
  type('Email', ' ada@example.com ')
  press('Reset password')
  press('Reset password')
  await vi.waitFor(() => expect(getCurrentRoute()?.name).toBe(Routes.SignInForgotPasswordSuccess))
  // Only the link in the last mail would still count.
  const sent = send.mock.calls.filter(([url]) => url.includes('/account/password/reset'))
  expect(sent.map(([, { body }]) => JSON.parse(String(body)))).toEqual([payload])
})

it('tells of the mail once the user comes back who has opened something else meanwhile', async () => {
  const send = answerWith(200, { result: true })
  renderScreen({ screen: SignInForgotPassword, name: Routes.SignInForgotPassword })
  type(NAME, 'ida')
  type('Email', 'ada@example.com')
  press('Reset password')
  fireEvent.click(screen.getByText('Forgot username'))
  await vi.waitFor(() => expect(send).toHaveBeenCalledTimes(2))
  expect(getCurrentRoute()?.name).toBe(Routes.SignInForgotUsername)
  act(() => navigationService.goBack())
  await vi.waitFor(() => expect(getCurrentRoute()?.name).toBe(Routes.SignInForgotPasswordSuccess))
})

it('stays on the form and says why the name could not be sent', async () => {
  answerWith(500, { errors: [{ errorClass: 'General', type: 'Internal error' }] })
  renderScreen({ name: Routes.SignInForgotUsername })
  await screen.findByLabelText('Email')
  type('Email', 'ada@example.com')
  const before = document.body.textContent
  await act(async () => press('Send my username'))
  await vi.waitFor(() => expect(document.body.textContent).not.toBe(before))
  expect(getCurrentRoute()?.name).toBe(Routes.SignInForgotUsername)
})
