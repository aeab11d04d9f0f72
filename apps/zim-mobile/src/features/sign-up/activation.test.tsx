import { act, fireEvent, screen } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { getCurrentRoute } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import {
  setAccountCreatedDate,
  setEmail,
  setPassword,
  setVerificationError,
  setVerificationLoading,
} from '@veltra/onboarding/state/accountActions'
import { accountCreationStatusSelector } from '@veltra/onboarding/state/accountSelectors'
import { renderScreen } from '../../testing'
import { noteOpened } from './state/openedHere'

it('stays open while the code is checked, which may sign the user in', async () => {
  const { store } = renderScreen({ name: 'OnboardingVerifyEmail' }, setVerificationLoading(true))
  fireEvent.click(await screen.findByRole('button', { name: 'Close' }))
  expect(getCurrentRoute()?.name).toBe('OnboardingVerifyEmail')
  act(() => void store.dispatch(setVerificationLoading(false)))
  fireEvent.click(screen.getByRole('button', { name: 'Close' }))
  expect(getCurrentRoute()?.name).toBe(Routes.Root)
})

it('asks for name and password again when it opens anew, as they may have been wrong', async () => {
  const { store } = renderScreen({ name: 'OnboardingVerifyEmail' })
  const type = async (label: string, value: string) =>
    fireEvent.change(await screen.findByLabelText(label), { target: { value } })
  await type('Email or username', 'maya@exmaple.com')
  await type('Password', 'correct horse 1!')
  expect(accountCreationStatusSelector(store.getState())).toMatchObject({ email: true, password: false })
})

it('counts down to the end of the code of this account, though a newer one waits as well', async () => {
  vi.useFakeTimers({ toFake: ['Date'], now: Date.parse('2026-05-04T10:00:00Z') })
  noteOpened('olga@example.com')
  vi.setSystemTime(Date.parse('2026-05-04T10:30:00Z'))
  const newer = setAccountCreatedDate(new Date().toISOString())
  renderScreen(
    { name: 'OnboardingVerifyEmail' },
    newer,
    setEmail('olga@example.com'),
    setPassword('green 8!'),
  )
  expect(await screen.findByText('1:30:00')).toBeTruthy()
  vi.useRealTimers()
})

it('takes the next code as it is typed after a wrong one', async () => {
  const { store } = renderScreen(
    { name: 'OnboardingVerifyEmail' },
    setEmail('a@b.co'),
    setPassword('green 8!'),
  )
  const field = await screen.findByLabelText<HTMLInputElement>('Code')
  fireEvent.change(field, { target: { value: '123456' } })
  // Who taps the last digit twice hasn't begun another try.
  fireEvent.change(field, { target: { value: '1234566' } })
  expect(field.value).toBe('123456')
  act(() => field.blur())
  act(() => void store.dispatch(setVerificationError('ONBOARDING.VERIFY_EMAIL.ERROR.INVALID_CODE')))
  expect(document.activeElement).toBe(field)
  fireEvent.change(field, { target: { value: '1234561' } })
  expect(field.value).toBe('1')
})
