import { act, fireEvent, screen } from '@testing-library/react'
import { expect, it } from 'vitest'
import { getCurrentRoute } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { setVerificationLoading } from '@veltra/onboarding/state/accountActions'
import { renderScreen } from '../../testing'

it('stays open while the code is checked, which may sign the user in', async () => {
  const { store } = renderScreen({ name: 'OnboardingVerifyEmail' }, setVerificationLoading(true))
  fireEvent.click(await screen.findByRole('button', { name: 'Close' }))
  expect(getCurrentRoute()?.name).toBe('OnboardingVerifyEmail')
  act(() => void store.dispatch(setVerificationLoading(false)))
  fireEvent.click(screen.getByRole('button', { name: 'Close' }))
  expect(getCurrentRoute()?.name).toBe(Routes.Root)
})
