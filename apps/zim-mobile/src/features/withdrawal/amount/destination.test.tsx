import { act, fireEvent, screen } from '@testing-library/react'
import { expect, it } from 'vitest'
import type { WithdrawalAddress } from '@veltra/api/operations/fundingRecords'
import type { Asset } from '@veltra/api/operations/marketRecords'
import { setWithdrawalAddresses, setWithdrawalLimits } from '@veltra/funding/withdrawals/actions'
import { setAssets } from '@veltra/market-data/assets/actions'
import { getCurrentRoute, navigationService } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { renderScreen } from '../../../testing'
import { WithdrawalAmount } from './WithdrawalAmount'

const ASSETS = [{ asset: 'XBT', name: 'Bitcoin', virtual: true, funding_decimals: 8 }] as Asset[]
const createAddress = (id: string, address: string) => ({
  id,
  asset: 'XBT',
  method: 'Bitcoin',
  info: { address },
})

const open = async () => {
  const { store } = renderScreen(
    {
      screen: WithdrawalAmount,
      name: Routes.WithdrawalAmount,
      params: { assetId: 'XBT', addressId: 'Wallet' },
    },
    setAssets(ASSETS, 'currency'),
    setWithdrawalLimits('XBT', { limit: { maximum: '1' } }),
    setWithdrawalAddresses({ XBT: [createAddress('Wallet', 'bc1'), createAddress('Other', 'bc2')] }),
  )
  const list = (...addresses: WithdrawalAddress[]) =>
    act(() => void store.dispatch(setWithdrawalAddresses({ XBT: addresses })))
  await screen.findByText('Wallet')
  return list
}

it('follows an address to its new name, and lets the user choose again once it is gone', async () => {
  const list = await open()
  list(createAddress('Other', 'bc2'), createAddress('Savings', 'bc1'))
  expect(screen.getByText('Savings')).toBeTruthy()
  list(createAddress('Other', 'bc2'))
  expect(screen.getByText('Choose an address')).toBeTruthy()
})

it('never goes on with another address that has taken the name, unless the user has just changed it', async () => {
  const list = await open()
  list(createAddress('Wallet', 'bc2'), createAddress('Other', 'bc1'))
  expect(screen.getByText('Other')).toBeTruthy()
  list(createAddress('Wallet', 'bc2'))
  expect(screen.getByText('Choose an address')).toBeTruthy()
  // As the steps that change an address do once it is saved.
  act(() => navigationService.navigate(Routes.WithdrawalAmount, { assetId: 'XBT', addressId: 'Wallet' }))
  expect(screen.getByText('Wallet')).toBeTruthy()
})

it('lets the user choose another address while theirs waits for their answer to a mail', async () => {
  const list = await open()
  list({ ...createAddress('Wallet', 'bc1'), needs_verification: true }, createAddress('Other', 'bc2'))
  fireEvent.click(screen.getByText('Change'))
  expect(getCurrentRoute()?.name).toBe(Routes.WithdrawalAddressPanel)
})
