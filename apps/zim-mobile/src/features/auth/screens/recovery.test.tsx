import { act, fireEvent, screen } from '@testing-library/react'
import { afterEach, expect, it, vi } from 'vitest'
import { setVwebRequestConfig } from '@veltra/api/runtime/requestConfig'
import { segmentation } from '@veltra/api/segmentation'
import { getCurrentRoute } from '@veltra/navigation/navigationService'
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

it('asks for a reset link with the name and the address, without the blanks around them', async () => {
  const send = answerWith(200, { result: true })
  renderScreen({ screen: SignInForgotPassword, name: Routes.SignInForgotPassword })
  type('Email', ' ada@example.com ')
  type('Username', 'ada1 ')
  press('Reset password')
  expect(send).not.toHaveBeenCalled()

  type('Username', ' ada12 ')
  press('Reset password')
  await vi.waitFor(() => expect(getCurrentRoute()?.name).toBe(Routes.SignInForgotPasswordSuccess))
  const [url, { body }] = send.mock.lastCall!
  expect(url).toContain('/account/password/reset')
  expect(JSON.parse(String(body))).toEqual({ email: 'ada@example.com', username: 'ada12' })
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
