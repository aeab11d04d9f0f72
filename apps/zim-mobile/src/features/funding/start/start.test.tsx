import { act, screen } from '@testing-library/react'
import { Text } from 'react-native'
import { expect, it } from 'vitest'
import { BalancesActions } from '@veltra/api/apiSlice'
import type { Asset } from '@veltra/api/operations/marketRecords'
import { setFeatureFlags } from '@veltra/app-shared/appShared'
import {
  addLoadingAction,
  markLoadingDone,
  markLoadingFailed,
  removeLoadingAction,
} from '@veltra/framework/loading'
import { loadAllDepositMethods, setDepositMethods } from '@veltra/funding/deposits/actions'
import { loadAllWithdrawalMethods } from '@veltra/funding/withdrawals/actions'
import { setAssets } from '@veltra/market-data/assets/actions'
import { registerScreens } from '@veltra/navigation/holders'
import { Routes } from '@veltra/navigation/Routes'
import { loadAccountProfile } from '@veltra/user-account/actions'
import { renderScreen } from '../../../testing'
import { FundingStart } from './FundingStart'

const { type } = loadAllDepositMethods
const TETHER = { asset: 'USDT', name: 'Tether', virtual: true } as Asset
const onNetwork = (network: string) => ({ name: network, asset: 'USDT', deposit_network_info: { network } })

const Stack = ({ initialRouteName, initialParams }: { initialRouteName: string; initialParams: object }) => (
  <Text>{`${initialRouteName} ${JSON.stringify(initialParams)}`}</Text>
)
const open = (params: object) =>
  renderScreen({ screen: () => <FundingStart Stack={Stack} />, params }, setAssets([TETHER], 'currency'))

it('waits for the methods, which tell whether there is a choice, and then stays where the user is', async () => {
  registerScreens(Routes.Funding, [[Routes.SelectCryptoFundingNetwork], [Routes.CryptoDepositInstructions]])
  const { store, dispatched } = open({ type: 'deposit', assetId: 'USDT' })
  expect(dispatched.map(action => action.type)).toContain(type)
  await act(async () => void store.dispatch(addLoadingAction(type)))
  await act(() => new Promise(resolve => setTimeout(resolve, 10)))
  expect(screen.queryByText(/deposit/)).toBeNull()

  const answer = [
    setDepositMethods({ USDT: ['Ethereum', 'Tron'].map(onNetwork) }),
    markLoadingDone(type),
    removeLoadingAction(type),
  ]
  await act(async () => answer.forEach(store.dispatch))
  const params = JSON.stringify({ assetId: 'USDT', type: 'deposit', mode: 'deposit', isFiat: false })
  const first = `SelectCryptoFundingNetwork ${params}`
  expect(screen.getByText(first)).toBeTruthy()
  await act(async () => void store.dispatch(setDepositMethods({ USDT: [onNetwork('Tron')] })))
  expect(screen.getByText(first)).toBeTruthy()
})

it('waits for the user’s country until its load fails, and asks for the network while no method is known', async () => {
  const { store } = open({ type: 'deposit', assetId: 'USDT' })
  await act(() => new Promise(resolve => setTimeout(resolve, 10)))
  await act(async () =>
    [addLoadingAction(loadAccountProfile.type), markLoadingDone(type)].forEach(store.dispatch),
  )
  expect(screen.queryByText(/deposit/)).toBeNull()
  await act(async () => void store.dispatch(markLoadingFailed(loadAccountProfile.type)))
  expect(screen.getByText(/^SelectCryptoFundingNetwork /)).toBeTruthy()
})

it('takes no currency for a coin while the assets are still to come', async () => {
  const params = { type: 'withdraw', assetId: 'EUR' }
  const { store } = renderScreen({ screen: () => <FundingStart Stack={Stack} />, params })
  await act(() => new Promise(resolve => setTimeout(resolve, 10)))
  await act(async () => void store.dispatch(markLoadingDone(loadAllWithdrawalMethods.type)))
  expect(screen.queryByText(/EUR/)).toBeNull()
  const euro = { asset: 'EUR', name: 'Euro', virtual: false } as Asset
  await act(async () => void store.dispatch(setAssets([euro], 'currency')))
  expect(screen.getByText(/^WithdrawalAmount /)).toBeTruthy()
})

it.each([
  ['asks who may have bitcoins how they are to go', [], 'SelectWithdrawalBitcoinProtocol'],
  ['asks nobody who has none', [BalancesActions.store({}, {})], 'WithdrawalAddressSelect'],
])('%s', async (_title, balances, route) => {
  const bitcoin = { asset: 'XBT', name: 'Bitcoin', virtual: true } as Asset
  const params = { type: 'withdraw', assetId: 'XBT' }
  renderScreen(
    { screen: () => <FundingStart Stack={Stack} />, params },
    setFeatureFlags({ withdrawalMethodBlacklist: { blacklist: [] } }),
    setAssets([bitcoin], 'currency'),
    markLoadingDone(loadAllWithdrawalMethods.type),
    ...balances,
  )
  await screen.findByText(new RegExp(`^${route} `))
})

it('begins with the choice of an asset below a screen that is asked for by its name', () => {
  open({ screen: Routes.PayPalConnect, params: { assetId: 'USD' } })
  expect(screen.getByText(/^CurrencySearch /)).toBeTruthy()
})
