import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { afterEach, expect, it, vi } from 'vitest'
import type { PlaidBank } from '@veltra/api/operations/linkedAccountRecords'
import { setFeatureFlags } from '@veltra/app-shared/appShared'
import { ToastService } from '@veltra/common-components/toast/ToastService'
import { addLoadingAction, removeLoadingAction } from '@veltra/framework/loading'
import { loadAssetDepositMethods, setPlaidUSDepositMethod } from '@veltra/funding/deposits/actions'
import {
  deletePlaidBank,
  executePlaidUSDeposit,
  executePlaidUSDepositSuccess,
  setSelectedBankAccountIds,
} from '@veltra/funding/plaidUS/actions'
import { getCurrentRoute } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { renderScreen } from '../../testing'
import { PlaidBankConnectionFinishing } from './screens/PlaidBankConnectionFinishing'
import { PlaidConfirmDeposit } from './screens/PlaidConfirmDeposit'
import { PlaidInputAmount } from './screens/PlaidInputAmount'

const bank = (id: string): PlaidBank => ({
  item_id: id,
  institution_id: `of-${id}`,
  institution_name: id,
  status: 'active',
  accounts: [{ account_id: `${id}-1`, account_name: `Checking ${id}` }],
})
const [A, B] = [bank('A'), bank('B')]
const linked = (...banks: PlaidBank[]) =>
  setPlaidUSDepositMethod({
    name: 'Plaid US',
    asset: 'USD',
    information: [{ plaid_banks_info: banks } as object],
  })
const ON = setFeatureFlags({ plaidUSDeposits: true })

const openReview = () =>
  renderScreen(
    {
      screen: PlaidConfirmDeposit,
      name: Routes.PlaidConfirmDeposit,
      params: { assetId: 'USD', amount: 40.5 },
    },
    ON,
    linked(A, B),
  )

it('asks the account that was reviewed for the money, whatever has loaded since', async () => {
  const { store, dispatched } = openReview()
  await screen.findByText('Checking A')
  act(() => void store.dispatch(linked(B, A)))
  fireEvent.click(screen.getByRole('checkbox'))
  fireEvent.click(screen.getByRole('button', { name: 'Confirm' }))
  const { type, payload } = executePlaidUSDeposit('40.5', A, A.accounts[0]!)
  const { tell: _, ...deposit } = payload
  expect(dispatched).toContainEqual({ type, payload: expect.objectContaining(deposit) })

  act(() => void store.dispatch(executePlaidUSDepositSuccess({})))
  await waitFor(() => expect(getCurrentRoute()?.name).toBe(Routes.PlaidNewDepositSuccess))
})

it('lets users leave a deposit that is sent, and tells them in a notice how it went', async () => {
  const showToast = vi.spyOn(ToastService, 'show').mockReturnValue()
  const { store, dispatched } = openReview()
  fireEvent.click(await screen.findByRole('checkbox'))
  fireEvent.click(screen.getByRole('button', { name: 'Confirm' }))
  act(() => void store.dispatch(addLoadingAction(executePlaidUSDeposit.type)))
  fireEvent.click(screen.getByRole('button', { name: 'Cancel' }))
  await waitFor(() => expect(getCurrentRoute()?.name).not.toBe(Routes.PlaidConfirmDeposit))
  const sent = dispatched.find(({ type }) => type === executePlaidUSDeposit.type)
  const { tell } = (sent as ReturnType<typeof executePlaidUSDeposit>).payload
  tell?.({ name: 'refused', error: new TypeError() })
  expect(showToast).toHaveBeenCalledWith(expect.objectContaining({ title: 'Your deposit wasn’t made' }))
})

it('closes a review whose account is gone, and heeds no answer to an earlier one', async () => {
  const { store } = openReview()
  await screen.findByText('Checking A')
  act(() => void store.dispatch(executePlaidUSDepositSuccess({})))
  expect(getCurrentRoute()?.name).toBe(Routes.PlaidConfirmDeposit)
  act(() => void store.dispatch(deletePlaidBank('USD', A)))
  await waitFor(() => expect(getCurrentRoute()?.name).not.toBe(Routes.PlaidConfirmDeposit))
})

it('offers what is left of the limit for the time, not all of it', async () => {
  const depositLimits = { maxPerDeposit: '500', rolling: { max: '300', used: '120.5' } }
  renderScreen(
    { screen: PlaidInputAmount, name: Routes.PlaidInputAmount, params: { assetId: 'USD' } },
    ON,
    setPlaidUSDepositMethod({
      name: 'Plaid US',
      asset: 'USD',
      information: [{ plaid_banks_info: [A], miscellaneous: { depositLimits } } as object],
    }),
  )
  await screen.findAllByText(/USD/)
  expect(document.body.textContent).toContain('179.5')
})

afterEach(() => void vi.useRealTimers())

it('looks once more for a new account that an old list has left out, and then lets the user go', async () => {
  vi.useFakeTimers({ shouldAdvanceTime: true })
  const params = { assetId: 'USD', context: 'add-first-bank' } as const
  const { store, dispatched } = renderScreen(
    { screen: PlaidBankConnectionFinishing, name: Routes.PlaidBankConnectonFinishing, params },
    ON,
    linked(A),
    setSelectedBankAccountIds('of-B', 'B-1'),
  )
  const { type } = loadAssetDepositMethods
  act(() => void store.dispatch(addLoadingAction(type)))
  await act(() => vi.advanceTimersByTimeAsync(1000))
  expect(dispatched).toContainEqual(loadAssetDepositMethods('USD', true))
  expect(getCurrentRoute()?.name).toBe(Routes.PlaidBankConnectonFinishing)

  act(() => void store.dispatch(linked(A, B)))
  await act(() => vi.advanceTimersByTimeAsync(1000))
  expect(getCurrentRoute()?.name).toBe(Routes.PlaidInputAmount)
  act(() => void store.dispatch(removeLoadingAction(type)))
})
