import { focusManager } from '@tanstack/react-query'
import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { beforeEach, expect, it, vi } from 'vitest'
import { API_AUTH_CONNECTION_ERROR } from '@veltra/api/errorCodes'
import { getBaselRiskWithFallback } from '@veltra/api/operations/baselRisk'
import { getCountryInfoV2 } from '@veltra/api/operations/locale'
import { getReferralEligibility } from '@veltra/api/operations/rewards'
import { setFeatureFlags } from '@veltra/app-shared/appShared'
import { getCurrentRoute } from '@veltra/navigation/navigationService'
import { setCountry, setRegion, setRewardCode } from '@veltra/onboarding/state/accountActions'
import {
  baselRiskCodeSelector,
  countrySelector,
  regionSelector,
  rewardCodeSelector,
} from '@veltra/onboarding/state/accountSelectors'
import { setName } from '@veltra/onboarding/state/verificationActions'
import { getCurrentDialog } from '@veltra/platform/dialogs'
import { setAccountProfileUpdateError, updateAccountProfile } from '@veltra/user-account/actions'
import { renderScreen } from '../../testing'
import { OnboardingCountryView } from './screens/OnboardingCountryView'
import { OnboardingRegionView } from './screens/OnboardingRegionView'
import { createAccount } from './state/createAccount'

vi.mock('@veltra/api/operations/baselRisk', { spy: true })
vi.mock('@veltra/api/operations/locale', { spy: true })
vi.mock('@veltra/api/operations/rewards', { spy: true })

beforeEach(() => {
  vi.mocked(getBaselRiskWithFallback).mockResolvedValue({ code: 'green', restricted: false })
  const provinces = { 5: { abbr: 'CA', name: 'California' } }
  vi.mocked(getCountryInfoV2).mockResolvedValue({ data: { result: { provinces } } } as never)
})

const press = async (name: string) => {
  const button = await screen.findByRole('button', { name })
  await waitFor(() => expect(button.getAttribute('aria-disabled')).not.toBe('true'))
  fireEvent.click(button)
}

it('takes another country back to the address, without the region of the last one and without an account', async () => {
  const { store, dispatched } = renderScreen(
    { screen: OnboardingCountryView, params: { editing: true, newCountryCode: 'DE' } },
    setCountry('US'),
    setRegion('5'),
  )
  await press('Continue')
  expect(getCurrentRoute()?.name).toBe('OnboardingAddress')
  expect([countrySelector(store.getState()), regionSelector(store.getState())]).toEqual(['DE', ''])
  expect(dispatched.map(({ type }) => type)).not.toContain(createAccount.type)
})

it('tells the exchange of another state, and stays when it doesn’t take it', async () => {
  const { store, dispatched } = renderScreen(
    { screen: OnboardingRegionView, params: { editing: true, newRegionId: '5' } },
    setCountry('US'),
    setName('Olga', 'Brandt'),
    setAccountProfileUpdateError(API_AUTH_CONNECTION_ERROR),
  )
  await press('Continue')
  await screen.findByText('We couldn’t save this. Try again in a moment.')
  const sent = dispatched.find(({ type }) => type === updateAccountProfile.type)
  // The answers come with the last one: by half of them the exchange would decide too soon.
  expect(sent?.payload).toHaveProperty('accountProfileUpdates', { country: 'US', province: 5 })
  act(() => void store.dispatch(setAccountProfileUpdateError()))
  await waitFor(() => expect(getCurrentRoute()?.name).toBe('OnboardingAddress'))
})

it('opens no account in a country that this app can’t serve, though the exchange does', async () => {
  const { store } = renderScreen({ screen: OnboardingCountryView, params: { newCountryCode: 'JP' } })
  await screen.findByText('We can’t serve Japan yet')
  await waitFor(() => expect(baselRiskCodeSelector(store.getState())).toBe('green'))
  const button = screen.getByRole('button', { name: 'Create account' })
  expect(button.getAttribute('aria-disabled')).toBe('true')
})

it.each([
  [true, 'FRIEND'],
  [false, undefined],
])('opens an account in a red country with the reward if there is one: %s', async (eligible_region, code) => {
  vi.mocked(getBaselRiskWithFallback).mockResolvedValue({ code: 'red', restricted: false })
  vi.mocked(getReferralEligibility).mockResolvedValue({ data: { result: { eligible_region } } } as never)
  const { store } = renderScreen(
    { screen: OnboardingCountryView, params: { newCountryCode: 'DE' } },
    setFeatureFlags({ referralsOnboarding: true }),
    setRewardCode('FRIEND'),
  )
  await press('Create account')
  expect(screen.queryByText(/can’t open an account/)).toBeNull()
  expect(rewardCodeSelector(store.getState())).toBe(code)
})

it.each([
  [undefined, []],
  ['5', ['CA:CA']],
])('asks for the reward of a region once it is chosen: %s', async (newRegionId, asked) => {
  vi.mocked(getReferralEligibility).mockClear()
  const { store } = renderScreen(
    { screen: OnboardingRegionView, params: { newRegionId } },
    setFeatureFlags({ referralsOnboarding: true }),
    setRewardCode('FRIEND'),
    setCountry('CA'),
  )
  await screen.findByText(newRegionId ? 'California' : 'Choose your region')
  await waitFor(() => expect(baselRiskCodeSelector(store.getState())).toBe('green'))
  const getAsked = () =>
    vi.mocked(getReferralEligibility).mock.calls.map(([request]) => request.query?.region)
  await waitFor(() => expect(getAsked()).toEqual(asked))
})

it('asks nobody about the reward again who has gone on without it', async () => {
  const ask = vi.mocked(getReferralEligibility).mockReset().mockRejectedValue(new Error('offline'))
  renderScreen(
    { screen: OnboardingCountryView, params: { newCountryCode: 'DE' } },
    setFeatureFlags({ referralsOnboarding: true }),
    setRewardCode('FRIEND'),
  )
  await waitFor(() => expect(getCurrentDialog()?.title).toBe('We couldn’t confirm your reward'))
  act(() => getCurrentDialog()?.press(getCurrentDialog()!.buttons[0]!))
  for (const isFocused of [false, true]) act(() => focusManager.setFocused(isFocused))
  await screen.findByText(/You can create your account without it/)
  expect(ask).toHaveBeenCalledOnce()
})
