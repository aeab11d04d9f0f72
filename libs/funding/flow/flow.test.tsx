import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { Text } from 'react-native'
import { useSelector } from 'react-redux'
import { beforeEach, expect, it, vi } from 'vitest'
import { API_GENERAL_PERMISSION_DENIED } from '@veltra/api/errorCodes'
import { readSettings } from '@veltra/api/operations/account'
import { getDepositMethods } from '@veltra/api/operations/deposits'
import { setAuthenticated, setCsrfAuth } from '@veltra/authentication/authActions'
import { getCurrentRoute } from '@veltra/navigation/navigationService'
import { renderScreen } from '@veltra/testing/renderScreen'
import { useInitializeAssetFundingSDKState } from '../assetMethods'
import { resetFundingSDK, sdkPublicStore$ } from '../sdk/stores'
import { withdrawTfaMethodSelector } from '../withdrawals/withdrawTfaMethodSelector'
import { useNavigateToNextStep } from './useNavigateToNextStep'
import { useProtectedRequest } from './useProtectedRequest'

vi.mock('@veltra/api/operations/account', { spy: true })
vi.mock('@veltra/api/operations/deposits', { spy: true })

const SWIFT = {
  name: 'SWIFT',
  asset: 'USD',
  validate: {
    name_on_account: { type: 'string' },
    account: { type: 'digits' },
    account_type: { type: 'select' },
    inter_bank: { type: 'string' },
    inter_swift: { type: 'SWIFT' },
  },
}
const NEXT = 'Next'

it.each([
  [-1, '', 'FiatAddressName', { step: 'name_on_account' }],
  [0, 'name_on_account', 'FiatAddressInput', { step: 'account' }],
  [1, 'account', 'FiatAddressSelectStep', { step: 'account_type' }],
  [2, 'account_type', 'FiatAddressAddIntermediary', { index: 3 }],
  [3, 'inter_bank', 'FiatAddressInput', { step: 'inter_swift' }],
  [4, 'inter_swift', 'FiatAddressConfirmation', {}],
])('asks for the fields of a bank account one after the other: after %i', (index, step, route, next) => {
  const Step = () => {
    const { navigateToNextStep } = useNavigateToNextStep({ method: SWIFT, assetId: 'USD', index, step })
    return <Text onPress={navigateToNextStep}>{NEXT}</Text>
  }
  renderScreen(Step)
  fireEvent.click(screen.getByText(NEXT))
  expect(getCurrentRoute()).toMatchObject({ name: route, params: { assetId: 'USD', ...next } })
})

beforeEach(resetFundingSDK)

const onNetwork = (name: string, network: string) => ({
  name,
  asset: 'XBT',
  deposit_network_info: { network },
})
const [ONE, TWO, OTHER] = [onNetwork('One', 'N1'), onNetwork('Two', 'N1'), onNetwork('Other', 'N2')]

it.each([
  ['nothing where there is a choice', [ONE, OTHER], {}],
  ['the best method of the only network', [ONE, TWO], { method: 'One', network: 'N1' }],
  ['what there is', [ONE], { method: 'One', network: 'N1' }],
])('chooses %s for the user, as soon as the methods are known', async (_what, methods, choice) => {
  let answer = (_methods: never) => {}
  vi.mocked(getDepositMethods).mockReturnValue(new Promise(resolve => (answer = resolve)))
  const Asset = () => {
    const begin = useInitializeAssetFundingSDKState({ asset: 'XBT', mode: 'deposit' })
    return <Text onPress={begin}>{NEXT}</Text>
  }
  renderScreen(Asset, setCsrfAuth('token'), setAuthenticated(true))
  fireEvent.click(screen.getByText(NEXT))
  expect(sdkPublicStore$.value).toEqual({ asset: 'BTC', mode: 'deposit' })
  await act(async () => answer({ data: { result: methods } } as never))
  await waitFor(() => expect(sdkPublicStore$.value).toEqual({ asset: 'BTC', mode: 'deposit', ...choice }))
})

it.each([
  [
    'asks for a second factor that was switched on elsewhere',
    { tfa_funds_withdraw: true },
    'FundingTfaInput',
  ],
  ['tells that the exchange refuses a withdrawal for another reason', {}, 'TestedScreen'],
])('%s', async (_title, access_flags, route) => {
  const tfa = { funds: { type: 'google_auth_totp' } }
  vi.mocked(readSettings).mockResolvedValue({ data: { result: { access_flags, tfa } } } as never)
  const handlers = { onAccepted: vi.fn(), onRefused: vi.fn(), onCancel: vi.fn() }
  const Review = () => {
    const [method, tfaId] = useSelector(withdrawTfaMethodSelector) ?? []
    const { settle, confirm } = useProtectedRequest({
      mode: 'withdraw',
      asset: 'XBT',
      method,
      tfaId,
      isSending: false,
      send: () => settle({ status: 'refused', error: API_GENERAL_PERMISSION_DENIED }),
      ...handlers,
    })
    return <Text onPress={confirm}>{NEXT}</Text>
  }
  renderScreen(Review)
  fireEvent.click(screen.getByText(NEXT))
  await waitFor(() => expect(readSettings).toHaveBeenCalled())
  await waitFor(() => expect(getCurrentRoute()?.name).toBe(route))
  await waitFor(() => expect(handlers.onRefused).toHaveBeenCalledTimes(route === 'TestedScreen' ? 1 : 0))
})
