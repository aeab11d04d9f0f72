import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { addDays, endOfDay, subYears } from 'date-fns'
import { expect, it, vi } from 'vitest'
import { updateProfile } from '@veltra/api/operations/account'
import { getCountryInfoV2 } from '@veltra/api/operations/locale'
import { getTierTableInfo } from '@veltra/api/operations/tiers'
import { getAddressDetails, getAddressPredictions } from '@veltra/api/operations/thirdParty'
import { setFeatureFlags } from '@veltra/app-shared/appShared'
import { loginSuccess, setAuthenticated, setCsrfAuth } from '@veltra/authentication/auth'
import { getCurrentRoute, navigationService } from '@veltra/navigation/navigationService'
import { setCountry } from '@veltra/onboarding/state/accountActions'
import { setAccountProfile } from '@veltra/user-account/actions'
import { renderScreen } from '../../../testing'
import { isPostCodeValid } from '../address/isPostCodeValid'
import { keepDraft } from './state/draft'
import { submitPersonalData } from './submitPersonalData'
import { OnboardingAddressView, OnboardingDateOfBirthView } from './views'

vi.mock('@veltra/api/operations/account', { spy: true })
vi.mock('@veltra/api/operations/locale', { spy: true })
vi.mock('@veltra/api/operations/tiers', { spy: true })
vi.mock('@veltra/api/operations/thirdParty', { spy: true })

const SIGNED_IN = [
  setCsrfAuth('token'),
  setAuthenticated(true),
  setAccountProfile({ country: 'DE', province: { id: 5, name: 'Bayern' } }),
]
const field = (label: string) => screen.getByLabelText<HTMLInputElement>(label)
const type = (label: string, value: string) => fireEvent.change(field(label), { target: { value } })
const goOn = () => fireEvent.click(screen.getByRole('button', { name: 'Continue' }))

const answerWith = (tiers: object[]) =>
  vi.mocked(getTierTableInfo).mockResolvedValue({ data: { result: tiers } } as never)
const tier2With = (...fields: string[]) => [{}, { requirements: { fields } }, {}]

it.each([
  ['^\\d{5}$', '10115', true],
  ['^\\d{5}$', '1011', false],
  // Both ends belong to each form.
  ['\\d{4}|[A-Z]{2}\\d{2}', '12345', false],
  ['[', 'anything', true],
  [null, '', true],
])('takes by the pattern %j the post code "%s": %s', (zip_format, postCode, isValid) => {
  expect(isPostCodeValid(postCode, { zip_format })).toBe(isValid)
})

const bornOn = (dateOfBirth: Date) => keepDraft({ dateOfBirth })

it.each([
  ['control', 'OnboardingAddress'],
  ['variantA', 'OnboardingPhoneNumber'],
])('asks in the order that the exchange prefers: %s', (phoneNumberAfterDOB, next) => {
  renderScreen(
    OnboardingDateOfBirthView,
    ...SIGNED_IN,
    setFeatureFlags({ phoneNumberAfterDOB }),
    bornOn(new Date(1990, 0, 5)),
  )
  goOn()
  expect(getCurrentRoute()?.name).toBe(next)
})

it('lets the forward button of a browser pass over no answer that was changed', async () => {
  const name = 'OnboardingDateOfBirth'
  renderScreen({ screen: OnboardingDateOfBirthView, name }, ...SIGNED_IN)
  const routes = [{ name: 'OnboardingName' }, { name, key: 'birth' }]
  const goForward = () => act(() => navigationService.reset({ index: 1, routes }))
  goForward()
  expect(getCurrentRoute()?.name).toBe(name)
  act(() => navigationService.goBack())
  await waitFor(() => expect(screen.queryByText('When were you born?')).toBeNull())
  goForward()
  expect(getCurrentRoute()?.name).toBe('OnboardingName')
})

it('takes who comes of age today, whatever the time that the phone gives with the day', () => {
  renderScreen(OnboardingDateOfBirthView, ...SIGNED_IN, bornOn(endOfDay(subYears(new Date(), 18))))
  goOn()
  expect(getCurrentRoute()?.name).toBe('OnboardingAddress')
})

it('takes nobody who comes of age tomorrow', () => {
  renderScreen(OnboardingDateOfBirthView, ...SIGNED_IN, bornOn(addDays(subYears(new Date(), 18), 1)))
  goOn()
  expect(getCurrentRoute()?.name).toBe('TestedScreen')
  expect(screen.getByText('You have to be 18 or older to trade.', { selector: '[aria-live] *' })).toBeTruthy()
})

it.each([
  [tier2With('ssn', 'occupation'), 'OnboardingSSN', { requiresOccupation: true }],
  [tier2With('occupation'), 'OnboardingOccupation', undefined],
  [[{}], 'OnboardingSSN', { requiresOccupation: true }],
  [[{}, { requirements: {} }], 'TestedScreen', undefined],
])('leads from the address to what else the country asks for', async (tiers, name, params) => {
  answerWith(tiers)
  renderScreen(OnboardingAddressView, ...SIGNED_IN)
  type('Street and number', ' Elm 1 ')
  type('City', 'Berlin')
  await waitFor(() => expect(screen.getByRole('button', { name: 'Continue' }).ariaDisabled).toBeNull())
  goOn()
  expect(getCurrentRoute()).toMatchObject({ name, params })
})

it('begins where the user lives, not where a visitor thought of opening an account', () => {
  renderScreen(OnboardingAddressView, setCountry('US'), loginSuccess(), ...SIGNED_IN)
  expect(field('Postcode')).toBeTruthy()
})

it('keeps the second line, and no region of another country', async () => {
  answerWith(tier2With('occupation'))
  const { store } = renderScreen(OnboardingAddressView, ...SIGNED_IN, setCountry('FR'))
  type('Street and number', 'Rue 1')
  type('Apartment or floor (optional)', 'Floor 2')
  type('City', 'Paris')
  await waitFor(() => expect(screen.getByRole('button', { name: 'Continue' }).ariaDisabled).toBeNull())
  goOn()
  expect(store.getState().onboarding.verification).toMatchObject({
    address: 'Rue 1\nFloor 2',
    country: 'FR',
    region: '',
  })
})

it('writes no address over what was typed after it was chosen', async () => {
  answerWith(tier2With())
  vi.mocked(getAddressPredictions).mockResolvedValue({
    data: { result: [{ id: 'a', address: 'Elm 1, Berlin' }] },
  } as never)
  let find: (answer: unknown) => void = () => undefined
  vi.mocked(getAddressDetails).mockReturnValue(new Promise(resolve => (find = resolve)) as never)
  renderScreen(OnboardingAddressView, ...SIGNED_IN, setFeatureFlags({ addressAutocompleteEnabled: true }))
  act(() => field('Street and number').focus())
  type('Street and number', 'Elm')
  fireEvent.click(await screen.findByText('Elm 1, Berlin'))
  type('Street and number', 'Oak 5')
  await act(async () => find({ data: { result: { address_components: { address_1: 'Elm 1' } } } }))
  expect(field('Street and number').value).toBe('Oak 5')
})

it('looks for what is typed after a choice, not for the chosen street', async () => {
  answerWith(tier2With())
  const predictions = [{ id: 'a', address: 'Elm 1, Berlin' }]
  vi.mocked(getAddressPredictions).mockResolvedValue({ data: { result: predictions } } as never)
  const address_components = { address_1: 'Elm 1' }
  vi.mocked(getAddressDetails).mockResolvedValue({ data: { result: { address_components } } } as never)
  renderScreen(OnboardingAddressView, ...SIGNED_IN, setFeatureFlags({ addressAutocompleteEnabled: true }))
  act(() => field('Street and number').focus())
  type('Street and number', 'Elm')
  fireEvent.click(await screen.findByText('Elm 1, Berlin'))
  await waitFor(() => expect(field('Street and number').value).toBe('Elm 1'))
  await act(() => new Promise(resolve => setTimeout(resolve, 300)))
  const ask = vi.mocked(getAddressPredictions).mockClear()
  type('Street and number', 'Elm 12')
  await waitFor(() => expect(ask).toHaveBeenCalled())
  expect(ask.mock.calls.map(([{ query }]) => query.input)).toEqual(['Elm 12'])
})

it.each([
  ['Québec', /Quebec/],
  ['Yukon', /Choose your region/],
])('leaves the last region behind with an address that is found in %s', async (long, shown) => {
  answerWith(tier2With())
  const provinces = { 7: { abbr: 'ON', name: 'Ontario' }, 9: { abbr: 'QC', name: 'Quebec' } }
  vi.mocked(getCountryInfoV2).mockResolvedValue({ data: { result: { provinces } } } as never)
  const predictions = [{ id: 'a', address: 'Elm 1, elsewhere' }]
  vi.mocked(getAddressPredictions).mockResolvedValue({ data: { result: predictions } } as never)
  const address_components = { address_1: 'Elm 1', province: { long } }
  vi.mocked(getAddressDetails).mockResolvedValue({ data: { result: { address_components } } } as never)
  renderScreen(
    OnboardingAddressView,
    ...SIGNED_IN,
    setAccountProfile({ country: 'CA', province: { id: 7, name: 'Ontario' } }),
    setFeatureFlags({ addressAutocompleteEnabled: true }),
  )
  await screen.findByText(/Ontario/)
  act(() => field('Street and number').focus())
  type('Street and number', 'Elm')
  fireEvent.click(await screen.findByText('Elm 1, elsewhere'))
  await screen.findByText(shown)
})

it('lets the user send again what the exchange doesn’t answer', async () => {
  vi.mocked(updateProfile).mockReturnValue(new Promise(() => {}))
  const { store } = renderScreen(OnboardingDateOfBirthView, ...SIGNED_IN)
  vi.useFakeTimers()
  const failure = expect(submitPersonalData(store as never)).rejects.toThrow()
  await vi.advanceTimersByTimeAsync(20_000)
  vi.useRealTimers()
  await failure
})
