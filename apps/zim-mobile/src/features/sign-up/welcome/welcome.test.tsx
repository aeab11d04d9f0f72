import { fireEvent, screen } from '@testing-library/react'
import { expect, it } from 'vitest'
import { setFeatureFlags } from '@veltra/app-shared/appShared'
import { getCurrentRoute } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { setAccountCreatedDate } from '@veltra/onboarding/state/accountActions'
import { renderScreen } from '../../../testing'
import { WelcomeScreen } from '../screens/WelcomeScreen'

const open = (flags: object, ...actions: Parameters<typeof renderScreen>[1][]) =>
  renderScreen(WelcomeScreen, setFeatureFlags(flags as never), ...actions)

it.each([
  [{ forceAccountCreationExperiment: 'B' }, []],
  [{ forceAccountCreationExperiment: 'A' }, ['Close']],
  [{ forceAccountCreationExperiment: 'CONTROL' }, ['Explore the app']],
  [{ isWelcomeCarouselEnabled: true }, ['Explore the app']],
])('lets visitors past the welcome as %j wants it', async (flags, ways) => {
  open(flags)
  await screen.findByRole('button', { name: 'Create account' })
  const found = ['Close', 'Explore the app'].filter(name => screen.queryByRole('button', { name }))
  expect(found).toEqual(ways)
})

it('leads to the code first who has opened an account already', async () => {
  open({}, setAccountCreatedDate(new Date().toISOString()))
  fireEvent.click(await screen.findByRole('button', { name: 'Activate your account' }))
  expect(getCurrentRoute()).toMatchObject({
    name: Routes.OnboardingSignUp,
    params: { screen: 'OnboardingVerifyEmail' },
  })
})
