import { act, fireEvent, screen } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { API_GENERAL_INVALID_ARGUMENTS } from '@veltra/api/errorCodes'
import type { WithdrawalMethod } from '@veltra/api/operations/fundingRecords'
import {
  createWithdrawalAddress,
  setNewWithdrawalAddressInfo,
  setNewWithdrawalAddressName,
  setWithdrawalError,
  setWithdrawalMethod,
} from '@veltra/funding/withdrawals/actions'
import { getCurrentRoute } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { watchPasteableText } from '@veltra/platform/pastedText'
import { setAccountProfile } from '@veltra/user-account/actions'
import { renderScreen } from '../../../testing'
import { known, WIRE } from '../testing'
import { groupMethods, putCustodianLast } from './groupMethods'
import { FiatAddressName } from './screens/FiatAddressName'
import { FiatAddressInput } from './screens/FiatAddressInput'
import { FiatAddressConfirmation } from './screens/FiatAddressConfirmation'
import { FiatAddressSubmitError } from './screens/FiatAddressSubmitError'
import { FiatAddressChooseMethod } from './screens/FiatAddressChooseMethod'

vi.mock('@veltra/platform/pastedText', { spy: true })

const press = (name: string) => fireEvent.click(screen.getByRole('button', { name }))
const write = (field: string, text: string) =>
  fireEvent.change(screen.getByLabelText(field), { target: { value: text } })
const params = { assetId: 'USD', method: WIRE }

it('leaves out what orchestration covers, and puts the custodian last', () => {
  const methods = ['Etana Custody', 'Clear Junction (SEPA)', 'Card', 'Any bank', 'Other'].map(name => ({
    name,
    asset: 'EUR',
    type_name: { 'Any bank': 'Bank', Other: 'Withdrawal Orchestration' }[name],
  })) as WithdrawalMethod[]
  const namesOf = (group: readonly WithdrawalMethod[]) => group.map(({ name }) => name)
  expect(namesOf(putCustodianLast(methods)).at(-1)).toBe('Etana Custody')
  const { orchestrated, others } = groupMethods(methods)
  expect([orchestrated, others].map(namesOf)).toEqual([['Other'], ['Etana Custody', 'Card']])
})

it('takes the user’s own name for that of the account', async () => {
  const profile = setAccountProfile({ first_name: 'Maya' } as never)
  const { store } = renderScreen(
    { screen: FiatAddressName, name: Routes.FiatAddressName, params: { ...params, index: 0 } },
    profile,
  )
  await screen.findByText('Maya')
  press('Next')
  expect(store.getState().withdrawal.newAddressInfo).toEqual({ name_on_account: 'Maya' })
  expect(getCurrentRoute()).toMatchObject({ name: Routes.FiatAddressInput, params: { step: 'account' } })
})

it('says what is wrong with a field only once it is to go on, and keeps its zeros', async () => {
  const { store } = renderScreen({
    screen: FiatAddressInput,
    name: Routes.FiatAddressInput,
    params: { ...params, index: 1, step: 'account' },
  })
  const field = await screen.findByLabelText('Account number')
  fireEvent.change(field, { target: { value: '007' } })
  expect(screen.queryByText(/isn’t a valid account number/)).toBeNull()
  press('Next')
  expect(screen.getByText(/isn’t a valid account number/)).toBeTruthy()
  write('Account number', '00-71 ')
  press('Next')
  expect(store.getState().withdrawal.newAddressInfo).toEqual({ account: '0071' })
  expect(getCurrentRoute()).toMatchObject({ params: { step: 'address', index: 2 } })
})

it.each([
  { step: 'account', index: 1, label: 'Account number', looks: 1 },
  { step: 'address', index: 2, label: 'Your address', looks: 0 },
])('looks for what was copied only where it may have dashes: $step', async ({ label, looks, ...step }) => {
  vi.mocked(watchPasteableText).mockClear()
  renderScreen({
    screen: FiatAddressInput,
    name: Routes.FiatAddressInput,
    params: { ...params, ...step },
  })
  await screen.findByLabelText(label)
  expect(watchPasteableText).toHaveBeenCalledTimes(looks)
})

it('shows what was typed for an account before what is saved of it, and keeps it at once', async () => {
  const address = { id: 'Home', asset: 'USD', info: { account: '0071' } }
  const { store } = renderScreen(
    {
      screen: FiatAddressInput,
      name: Routes.FiatAddressInput,
      params: { ...params, address, index: 1, step: 'account' },
    },
    setNewWithdrawalAddressInfo({ account: '0072' }),
  )
  expect((await screen.findByLabelText<HTMLInputElement>('Account number')).value).toBe('0072')
  write('Account number', '00-73')
  expect(store.getState().withdrawal.newAddressInfo).toEqual({ account: '0073' })
})

it('lets the user pass over several lines that may stay empty', async () => {
  renderScreen({
    screen: FiatAddressInput,
    name: Routes.FiatAddressInput,
    params: { ...params, index: 2, step: 'address' },
  })
  await screen.findByLabelText('Your address')
  press('Next')
  expect(getCurrentRoute()?.name).toBe(Routes.FiatAddressConfirmation)
})

it('saves an account for its own asset and method, without what was typed for another', async () => {
  const { store, dispatched } = renderScreen(
    { screen: FiatAddressConfirmation, name: Routes.FiatAddressConfirmation, params },
    setNewWithdrawalAddressName('Home'),
    setNewWithdrawalAddressInfo({ name_on_account: 'Maya', account: '0071', iban: 'DE1' }),
    // A link has led to another withdrawal meanwhile.
    setWithdrawalMethod('EUR', { name: 'SEPA', asset: 'EUR' }),
  )
  await screen.findByText('0071')
  expect(screen.queryByText('DE1')).toBeNull()
  press('Confirm')
  expect(store.getState().withdrawal).toMatchObject({
    asset: 'USD',
    method: { name: 'Wire' },
    newAddressName: 'Home',
    newAddressInfo: { name_on_account: 'Maya', account: '0071' },
  })
  expect(store.getState().withdrawal.newAddressInfo).not.toHaveProperty('iban')
  expect(dispatched.at(-1)?.type).toBe(createWithdrawalAddress.type)
})

it('saves no account with a field that is wrong, to which a browser’s way forward leads past its step', async () => {
  const { dispatched } = renderScreen(
    { screen: FiatAddressConfirmation, name: Routes.FiatAddressConfirmation, params },
    setNewWithdrawalAddressName('Home'),
    setNewWithdrawalAddressInfo({ name_on_account: 'Maya', account: '12' }),
  )
  await screen.findByText(/isn’t a valid account number/)
  press('Confirm')
  expect(dispatched.map(({ type }) => type)).not.toContain(createWithdrawalAddress.type)
})

it.each([{ field: 'account' }, {}])('tells what the exchange has refused: %o', async place => {
  const { store } = renderScreen({ screen: FiatAddressSubmitError, name: Routes.FiatAddressSubmitError })
  await screen.findByText('Try again')
  const msg = 'Both description and address should be unique.'
  await act(async () => {
    store.dispatch(setWithdrawalError(API_GENERAL_INVALID_ARGUMENTS, [{ ...place, msg }]))
  })
  expect(screen.getByText(/the description is taken/)).toBeTruthy()
})

it('lists the known methods of an asset', async () => {
  renderScreen(
    { screen: FiatAddressChooseMethod, name: Routes.FiatAddressChooseMethod, params: { assetId: 'USD' } },
    ...known,
  )
  fireEvent.click(await screen.findByText('Wire'))
  expect(getCurrentRoute()).toMatchObject({ name: Routes.AddressDescriptionInput, params })
})
