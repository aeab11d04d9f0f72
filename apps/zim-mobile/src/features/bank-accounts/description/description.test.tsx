import { act, cleanup, fireEvent, screen, waitFor } from '@testing-library/react'
import { expect, it } from 'vitest'
import { API_GENERAL_INVALID_ARGUMENTS } from '@veltra/api/errorCodes'
import type { WithdrawalAddress } from '@veltra/api/operations/fundingRecords'
import { addLoadingAction, removeLoadingAction } from '@veltra/framework/loading'
import {
  createWithdrawalAddress,
  setNewWithdrawalAddressInfo,
  setWithdrawalAddresses,
  setWithdrawalError,
  updateWithdrawalAddress,
} from '@veltra/funding/withdrawals/actions'
import { getCurrentRoute, navigatorRef } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { renderScreen } from '../../../testing'
import { known, WIRE } from '../testing'
import { AddressDescriptionInput } from './AddressDescriptionInput'

const WALLET: WithdrawalAddress = { id: 'Wallet', asset: 'USDT', method: 'Tron', info: { address: 'T1' } }

const open = async (params: object) => {
  const app = renderScreen(
    {
      screen: AddressDescriptionInput,
      name: Routes.AddressDescriptionInput,
      params: { assetId: 'USDT', ...params },
    },
    ...known,
    setWithdrawalAddresses({ USDT: [WALLET] }),
  )
  const field = await screen.findByLabelText('Description')
  return {
    ...app,
    write: (value: string) => fireEvent.change(field, { target: { value } }),
    confirm: () => fireEvent.keyDown(field, { key: 'Enter' }),
    count: ({ type }: { type: string }) => app.dispatched.filter(action => action.type === type).length,
  }
}

it('takes no name twice, and none that is too long, from the keyboard, either', async () => {
  const { write, confirm, count, store } = await open({})
  confirm()
  expect(screen.getByText('Enter a description.')).toBeTruthy()
  write('Wallet')
  confirm()
  expect(screen.getByText(/already have an address or an account/)).toBeTruthy()
  write('x'.repeat(65))
  confirm()
  expect(screen.getByText('Use at most 64 characters.')).toBeTruthy()
  expect(count(createWithdrawalAddress)).toBe(0)
  write(` ${'x'.repeat(63)}`)
  confirm()
  expect(count(createWithdrawalAddress)).toBe(1)
  expect(store.getState().withdrawal.newAddressName).toBe('x'.repeat(63))
})

it('saves the address that its steps have brought, also once they are closed and forgotten', async () => {
  const method = { name: 'Stellar', asset: 'XLM', validate: { address: {}, tag: {} } }
  const { write, confirm, count, store } = await open({ method, addressText: 'GNEW', tagOrMemo: '42' })
  write('Exchange')
  confirm()
  expect(count(createWithdrawalAddress)).toBe(1)
  expect(store.getState().withdrawal.newAddressInfo).toEqual({ address: 'GNEW', tag: '42' })

  const msg = 'Both description and address should be unique.'
  act(
    () => void store.dispatch(setWithdrawalError(API_GENERAL_INVALID_ARGUMENTS, [{ field: 'address', msg }])),
  )
  expect(screen.getByText(/already saved this address/)).toBeTruthy()
})

it.each([
  ['goes on with the name that was typed before a step back', 'GNEW', 'Savings'],
  ['begins another address without it', 'GOTHER', ''],
  ['begins a bank account without it', undefined, ''],
])('%s', async (_, addressText, expected) => {
  const { write } = await open({ addressText: 'GNEW' })
  write('Savings')
  cleanup()
  await open({ addressText })
  expect(screen.getByLabelText('Description')).toHaveProperty('value', expected)
})

it('leads from a saved address to the withdrawal, and not back into its steps', async () => {
  const { write, confirm, count, store } = await open({})
  const stop = store.subscribe(() => {
    if (count(createWithdrawalAddress) === 0) return
    stop()
    store.dispatch(addLoadingAction(createWithdrawalAddress.type))
  })
  write('Exchange')
  confirm()
  await act(async () => void store.dispatch(removeLoadingAction(createWithdrawalAddress.type)))
  await waitFor(() => expect(getCurrentRoute()?.name).toBe(Routes.WithdrawalAmount))
  expect(getCurrentRoute()?.params).toEqual({ assetId: 'USDT', addressId: 'Exchange' })
  expect(navigatorRef.canGoBack()).toBe(false)
})

it('renames an address only if its name changes', async () => {
  const { write, confirm, count, store } = await open({ address: WALLET })
  confirm()
  expect(count(updateWithdrawalAddress)).toBe(0)
  write('Savings')
  // An invoice that was paid above this screen.
  act(() => void store.dispatch(setNewWithdrawalAddressInfo({ address: 'lnbc1' })))
  confirm()
  expect(store.getState().withdrawal).toMatchObject({ asset: 'USDT', newAddressName: 'Savings' })
  expect(store.getState().withdrawal.newAddressInfo).toBeUndefined()
  expect(count(updateWithdrawalAddress)).toBe(1)
})

it('goes on to the details of a bank account, also under the same name', async () => {
  const address = { id: 'Home', asset: 'USD', method: 'Wire', info: {} }
  const { confirm } = await open({ assetId: 'USD', method: WIRE, address })
  confirm()
  expect(getCurrentRoute()).toMatchObject({
    name: Routes.FiatAddressName,
    params: { index: 0, address, method: WIRE },
  })
})
