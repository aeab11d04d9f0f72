import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { expect, it, onTestFinished, vi } from 'vitest'
import { API_AUTH_CONNECTION_ERROR, API_GENERAL_BAD_DATA, ApiErrorCode } from '@veltra/api/errorCodes'
import { Routes } from '@veltra/navigation/Routes'
import { getCurrentRoute, navigationService } from '@veltra/navigation/navigationService'
import { confirmTfa, setSecurityError, setStepUpData } from '@veltra/security/state/actions'
import { setAccountSettings } from '@veltra/user-account/actions'
import { renderScreen } from '../../../../testing'
import { AppTfaCodeInput } from './AppTfaCodeInput'

it.each([
  [API_GENERAL_BAD_DATA, 'This code is wrong or has expired. Enter the current one.'],
  [API_AUTH_CONNECTION_ERROR, 'Check your connection, or try again in a moment.'],
  [
    ApiErrorCode.from('API_ERROR.ACCOUNT.FROZEN'),
    'We couldn’t process this request. Try again. (Account frozen)',
  ],
])('says what $value means for the code', (code, text) => {
  const { store } = renderScreen({ screen: AppTfaCodeInput, name: Routes.AppTfaCodeInput })
  act(() => void store.dispatch(setSecurityError('Account frozen', code)))
  expect(screen.getByText(text)).toBeTruthy()
})

it('asks who has taken more than ten minutes to confirm again that it’s them, and then goes on', async () => {
  const { store, dispatched } = renderScreen(
    { screen: AppTfaCodeInput, name: Routes.AppTfaCodeInput },
    setAccountSettings({ tfa: { main: { type: 'google_auth_totp' } } } as never),
    setStepUpData({ token: 'old', expires: Date.now() / 1000 - 1 }),
  )
  fireEvent.change(screen.getByLabelText('Code'), { target: { value: '123456' } })
  fireEvent.click(screen.getByText('Continue'))
  expect(getCurrentRoute()?.name).toBe(Routes.StepUpTfaInput)
  expect(dispatched).not.toContainEqual(confirmTfa('123456'))

  act(() => navigationService.goBack())
  act(() => void store.dispatch(setStepUpData({ token: 'new' })))
  await waitFor(() => expect(dispatched).toContainEqual(confirmTfa('123456')))
})

it('takes a whole code with Enter, and no part of one', async () => {
  const { dispatched } = renderScreen({ screen: AppTfaCodeInput, name: Routes.AppTfaCodeInput })
  const field = screen.getByLabelText('Code')
  for (const value of ['12345', '123456']) {
    fireEvent.change(field, { target: { value } })
    fireEvent.keyDown(field, { key: 'Enter' })
  }
  await waitFor(() => expect(dispatched).toContainEqual(confirmTfa('123456')))
  expect(dispatched).not.toContainEqual(confirmTfa('12345'))
})

it('sends no code once the user thinks of cancelling the set-up', async () => {
  vi.useFakeTimers()
  onTestFinished(() => void vi.useRealTimers())
  const { dispatched } = renderScreen({ screen: AppTfaCodeInput, name: Routes.AppTfaCodeInput })
  const field = screen.getByLabelText('Code')
  const enter = () => {
    fireEvent.change(field, { target: { value: '123456' } })
    fireEvent.keyDown(field, { key: 'Enter' })
  }
  enter()
  act(() => navigationService.navigate(Routes.AppTfaCancelPanel))
  await act(() => vi.advanceTimersByTimeAsync(1000))
  expect(dispatched).not.toContainEqual(confirmTfa('123456'))
  act(() => navigationService.goBack())
  enter()
  await act(() => vi.advanceTimersByTimeAsync(1000))
  expect(dispatched).toContainEqual(confirmTfa('123456'))
})
