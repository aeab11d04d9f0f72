import { act, fireEvent, render, screen, waitFor } from '@testing-library/react'
import { afterEach, expect, it, vi } from 'vitest'
import { API_CONNECTION_ERROR } from '@veltra/api/errorCodes'
import type { WithdrawalAddress } from '@veltra/api/operations/fundingRecords'
import { launchDarklyService } from '@veltra/app-shared/flags/LaunchDarklyService'
import { addLoadingAction, markLoadingFailed, removeLoadingAction } from '@veltra/framework/loading'
import { setDepositMethods } from '@veltra/funding/deposits/actions'
import {
  deleteWithdrawalAddress,
  loadWithdrawalAddresses,
  setNewWithdrawalAddressInfo,
  setWithdrawalAddresses,
  setWithdrawalError,
  setWOAddresses,
  updateWithdrawalAddress,
} from '@veltra/funding/withdrawals/actions'
import { getCurrentRoute, navigationService } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { DialogHost, type DialogTheme } from '@veltra/platform/DialogHost'
import { renderScreen } from '../../../testing'
import { FPS, known, WIRE } from '../testing'
import { findAddresses } from './findAddresses'
import { ManageAddresses } from './screens/ManageAddresses'
import { SelectPaymentNetwork } from './screens/SelectPaymentNetwork'
import { WithdrawalAddressPanel } from './screens/WithdrawalAddressPanel'
import { WithdrawalAddressSelect } from './screens/WithdrawalAddressSelect'

const HOME: WithdrawalAddress = { id: 'Home', asset: 'USD', method: 'Wire', info: { account: '00123456' } }
const WALLET: WithdrawalAddress = { id: 'Wallet', asset: 'USDT', method: 'Tron', info: { address: 'T1' } }

const press = (name: string) => fireEvent.click(screen.getByRole('button', { name }))
const showDialogs = () => {
  const button = { background: 'white', text: 'black' }
  const colors = { backdrop: 'grey', surface: 'white', title: 'black', message: 'black' }
  const buttons = { primary: button, secondary: button, destructive: button }
  const theme: DialogTheme = { fontFamily: 'sans-serif', ...colors, buttons }
  render(<DialogHost theme={theme} ok="OK" />)
}

afterEach(() => void vi.useRealTimers())

it('finds addresses by their names, their networks and themselves', () => {
  const onTron = { name: 'Tron', asset: 'USDT', withdrawal_network_info: { network: 'TRC-20' } }
  const search = (text: string) => findAddresses([HOME, WALLET], [onTron], text).map(({ id }) => id)
  expect([search(''), search('trc'), search('hom'), search('t1'), search('xyz')]).toEqual([
    ['Home', 'Wallet'],
    ['Wallet'],
    ['Home'],
    ['Wallet'],
    [],
  ])
})

it('shows the last address also after a search that has found another one', async () => {
  const { store } = renderScreen(
    {
      screen: WithdrawalAddressSelect,
      name: Routes.WithdrawalAddressSelect,
      params: { assetId: 'USDT' },
    },
    ...known,
    setWithdrawalAddresses({ USDT: [WALLET, { ...WALLET, id: 'Exchange' }] }),
    addLoadingAction(loadWithdrawalAddresses.type),
  )
  act(() => void store.dispatch(removeLoadingAction(loadWithdrawalAddresses.type)))
  fireEvent.change(await screen.findByPlaceholderText('Search addresses'), { target: { value: 'exch' } })
  await waitFor(() => expect(screen.queryByText('Wallet')).toBeNull())
  act(() => void store.dispatch(setWithdrawalAddresses({ USDT: [WALLET] })))
  await screen.findByText('Wallet')
})

it('renames an address without the details that were typed for another', async () => {
  const { store, dispatched } = renderScreen(
    { screen: ManageAddresses, name: Routes.ManageAddresses, params: { assetId: 'USDT' } },
    ...known,
    setWithdrawalAddresses({ USDT: [WALLET] }),
    setNewWithdrawalAddressInfo({ address: 'bc1' }),
  )
  await screen.findByText('Wallet')
  press('Edit Wallet')
  expect(store.getState().withdrawal).not.toHaveProperty('newAddressInfo')
  expect(getCurrentRoute()).toMatchObject({
    name: Routes.AddressDescriptionInput,
    params: { address: WALLET },
  })
  expect(dispatched.some(({ type }) => type === updateWithdrawalAddress.type)).toBe(false)
})

it('returns from a changed address to the list, also where another one was named a moment ago', async () => {
  renderScreen(
    { screen: ManageAddresses, name: Routes.ManageAddresses, params: { assetId: 'USDT' } },
    ...known,
    setWithdrawalAddresses({ USDT: [WALLET] }),
  )
  const named = { name: Routes.AddressDescriptionInput, params: { assetId: 'USDT', addressText: 'T2' } }
  const list = { name: Routes.ManageAddresses, params: { assetId: 'USDT' } }
  act(() => navigationService.reset({ index: 1, routes: [named, list] }))
  await screen.findByText('Wallet')
  press('Edit Wallet')
  expect(getCurrentRoute()?.params).toMatchObject({ address: WALLET })
  act(() => navigationService.goBack())
  expect(getCurrentRoute()?.name).toBe(Routes.ManageAddresses)
})

it('stays with the last account until it is gone, and tells when it can’t be removed', async () => {
  const { store, dispatched } = renderScreen(
    {
      screen: ManageAddresses,
      name: Routes.ManageAddresses,
      params: { assetId: 'USD', fromAddressId: 'Home' },
    },
    ...known,
    setWithdrawalAddresses({ USD: [HOME] }),
  )
  showDialogs()
  const remove = async () => {
    press('Remove Home')
    fireEvent.click(await screen.findByRole('button', { name: 'Remove' }))
  }
  await screen.findByText('Home')
  await remove()
  expect(dispatched.filter(({ type }) => type === deleteWithdrawalAddress.type)).toHaveLength(1)
  expect(getCurrentRoute()?.name).toBe(Routes.ManageAddresses)
  const failure = [markLoadingFailed(deleteWithdrawalAddress.type), setWithdrawalError(API_CONNECTION_ERROR)]
  await act(async () => failure.forEach(store.dispatch))
  fireEvent.click(await screen.findByRole('button', { name: 'OK' }))
  await waitFor(() => expect(store.getState().withdrawal.error).toBeUndefined())

  await remove()
  await act(async () => void store.dispatch(setWithdrawalAddresses({ USD: [] })))
  expect(getCurrentRoute()).toMatchObject({ name: Routes.WithdrawalAmount, params: { assetId: 'USD' } })
  expect(getCurrentRoute()?.params).not.toHaveProperty('addressId')
})

it('goes on with an account by its own method, and with one that waits for its mail once the panel has gone', async () => {
  const open = (address: WithdrawalAddress) =>
    renderScreen(
      { screen: WithdrawalAddressPanel, name: Routes.WithdrawalAddressPanel, params: { assetId: 'USD' } },
      ...known,
      setWithdrawalAddresses({ USD: [address] }),
    )
  const { store, unmount } = open(HOME)
  fireEvent.click(await screen.findByText('Home'))
  expect(store.getState().withdrawal.method).toEqual(WIRE)
  expect(getCurrentRoute()).toMatchObject({ name: Routes.WithdrawalAmount, params: { addressId: 'Home' } })
  unmount()

  open({ ...HOME, needs_verification: true })
  await screen.findByText('Confirm by email')
  vi.useFakeTimers()
  fireEvent.click(screen.getByText('Home'))
  await act(() => vi.advanceTimersByTimeAsync(299))
  expect(getCurrentRoute()?.name).not.toBe(Routes.AddressConfirmation)
  await act(() => vi.advanceTimersByTimeAsync(100))
  expect(getCurrentRoute()).toMatchObject({ name: Routes.AddressConfirmation, params: { addressId: 'Home' } })
})

it('lists the accounts among whose methods the exchange chooses also before those methods are there', async () => {
  launchDarklyService.secondaryFlags$.next({ funding: { enableWithdrawalOrchestration: true } })
  renderScreen(
    { screen: WithdrawalAddressPanel, name: Routes.WithdrawalAddressPanel, params: { assetId: 'GBP' } },
    ...known.slice(0, 1),
    setWOAddresses([{ id: 'Flat', asset: 'GBP', methods: [FPS.name], info: { account: '00123456' } }]),
  )
  await screen.findByText('Flat')
  launchDarklyService.secondaryFlags$.next(undefined)
})

it('hands the exchange’s own name of a payment network on', async () => {
  // React Navigation warns of functions among the parameters, which a restart would lose.
  vi.spyOn(console, 'warn').mockReturnValueOnce()
  const onSelect = vi.fn()
  const sepa = { name: 'SEPA', name_display: 'First Bank', asset: 'USD', limits: { minimum: '1' } }
  renderScreen(
    { screen: SelectPaymentNetwork, params: { assetId: 'USD', onSelect } },
    ...known,
    setDepositMethods({ USD: [{ ...sepa, information: [{ reference: 'A' }] }] }),
  )
  fireEvent.click(await screen.findByText('First Bank'))
  expect(onSelect).toHaveBeenCalledExactlyOnceWith('SEPA')
})
