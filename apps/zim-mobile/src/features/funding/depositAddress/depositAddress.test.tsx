import { StackActions } from '@react-navigation/native'
import { act, fireEvent, screen } from '@testing-library/react'
import type { ComponentType } from 'react'
import { beforeEach, expect, it, vi } from 'vitest'
import type { AccountSettings } from '@veltra/api/operations/accountRecords'
import {
  createDepositAddress,
  getDepositAddresses,
  getDepositMethods,
  getDepositsLimits,
} from '@veltra/api/operations/deposits'
import type { Asset } from '@veltra/api/operations/marketRecords'
import { VwebRequestError } from '@veltra/api/runtime/VwebRequestError'
import { setAuthenticated, setCsrfAuth } from '@veltra/authentication/auth'
import { FundingProvider } from '@veltra/funding/sdk/FundingProvider'
import { sdkPublicStore$ } from '@veltra/funding/sdk/stores'
import { setFundingSDKState } from '@veltra/funding/sdk/useFundingSDKStateSetter'
import { setAssets } from '@veltra/market-data/assets/actions'
import { navigatorRef } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { shareText } from '@veltra/platform/share'
import { setAccountSettings } from '@veltra/user-account/actions'
import { renderScreen } from '../../../testing'
import { CryptoDepositFullAddressPanel } from './CryptoDepositFullAddressPanel'
import { CryptoDepositInstructionsPanel } from './CryptoDepositInstructionsPanel'
import { CryptoDepositViewAddressesPanel } from './CryptoDepositViewAddressesPanel'

vi.mock('@veltra/api/operations/account', { spy: true })
vi.mock('@veltra/api/operations/deposits', { spy: true })
vi.mock('@veltra/api/operations/withdrawals', { spy: true })
vi.mock('@veltra/platform/share', { spy: true })

const answer = (result: unknown) => ({ data: { result } }) as never
const onNetwork = (network: string) => ({
  name: network,
  asset: 'XLM',
  limits: { minimum: '5' },
  deposit_network_info: { network },
})
const ADDRESS = 'GA5XIGA5C7QTPTWXQHY6MCJRMTRZDOSHR6EFIBNDQTCQHG262N4GGKTM'

beforeEach(() => {
  vi.mocked(getDepositMethods).mockResolvedValue(answer(['Stellar', 'Other'].map(onNetwork)))
  vi.mocked(getDepositsLimits).mockResolvedValue(answer({}))
  vi.mocked(getDepositAddresses).mockResolvedValue(answer([{ address: ADDRESS, memo: '2718' }]))
  setFundingSDKState({ mode: 'deposit', asset: 'XLM', network: 'Stellar', method: 'Stellar' })
})

const open = (Panel: ComponentType, params: object) =>
  renderScreen(
    {
      screen: () => (
        <>
          <Panel />
          <FundingProvider />
        </>
      ),
      params: { assetId: 'XLM', ...params },
    },
    setAssets([{ asset: 'XLM', name: 'Stellar', virtual: true, funding_decimals: 2 } as Asset], 'currency'),
    setCsrfAuth('token'),
    setAuthenticated(true),
  )

it.each([
  [true, 'is kept once its instructions are confirmed', 'Other'],
  [false, 'is given up by whoever leaves them in any other way', 'Stellar'],
])('a newly picked network: %s, %s', async (isConfirmed, _rule, method) => {
  const before = sdkPublicStore$.value
  open(CryptoDepositInstructionsPanel, { onDismiss: () => setFundingSDKState(before) })
  act(() => setFundingSDKState({ network: 'Other', method: 'Other' }))
  const confirm = await screen.findByText('I understand')
  expect(screen.getByText(/minimum deposit is 5/)).toBeTruthy()
  if (isConfirmed) fireEvent.click(confirm)
  act(() => navigatorRef.dispatch(StackActions.replace(Routes.CryptoAddress)))
  expect(sdkPublicStore$.value.method).toBe(method)
})

it('shows and shares an address with its memo, without which a deposit would be lost', async () => {
  open(CryptoDepositFullAddressPanel, { address: ADDRESS, context: 'deposit-crypto' })
  await screen.findByText('2718')
  fireEvent.click(screen.getByText('Share'))
  expect(shareText).toHaveBeenCalledExactlyOnceWith(`${ADDRESS}\n2718`, 'Stellar')
})

it('says that a new address was refused, also to who has a second factor but was not asked for it', async () => {
  const vwebErrors = [{ errorClass: 'General', type: 'Permission denied' }]
  const response = Response.json({}, { status: 400 })
  vi.mocked(createDepositAddress).mockRejectedValue(new VwebRequestError('', { response, vwebErrors }))
  const { store } = open(CryptoDepositViewAddressesPanel, {})
  const settings = { tfa: { funds: { type: 'google_auth_totp' } } } as unknown as AccountSettings
  act(() => void store.dispatch(setAccountSettings(settings)))
  fireEvent.click(await screen.findByText('Get a new address'))
  expect(await screen.findByRole('alert')).toBeTruthy()
})
