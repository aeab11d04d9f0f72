/*
 * Tests what decides on the beginning of a deposit or withdrawal: the notice about the other
 * company, the advice on second factors and the facts given to startFundingFlow. The notice goes
 * through syncStorageService, the advice is a hook rendered over a store, and the flow runs
 * against mocked navigation. The flow asks for the notice too, so what one case stores could
 * change the route of a later one.
 */
import { act, renderHook } from '@testing-library/react'
import { afterEach, expect, it, vi } from 'vitest'
import type { AccountSettings } from '@veltra/api/operations/accountRecords'
import { setFeatureFlags } from '@veltra/app-shared/appShared'
import {
  STORAGE_KEY_SHOW_QUL_DEPOSIT_POST_TRANSITION,
  STORAGE_KEY_SHOW_QUL_WITHDRAW_POST_TRANSITION,
  STORAGE_KEY_SHOW_QUL_WITHDRAW_TRANSITION,
} from '@veltra/app-shared/storageKeys'
import { syncStorageService } from '@veltra/framework/storage'
import { Routes } from '@veltra/navigation/Routes'
import { setUpApp } from '@veltra/testing/renderScreen'
import { setAccountSettings } from '@veltra/user-account/actions'
import { acknowledgeQulTransition, showQULTransitionWarning } from './qulTransition'
import { startFundingFlow } from './startFundingFlow'
import { useShowTfaWarning } from './useShowTfaWarning'

// The first notice case stores false for withdrawals before the date. If that stayed, the first
// flow case would open WithdrawalAmount instead of QulTransitionWarning.
afterEach(() => syncStorageService.clearAll())

/**
 * A whole day of 86,400,000 ms on either side keeps a small difference between the local clock and
 * the exchange's time from turning before into after.
 */
const YESTERDAY = new Date(Date.now() - 86_400_000)
const TOMORROW = new Date(Date.now() + 86_400_000)

it.each([
  ['withdraw', TOMORROW, STORAGE_KEY_SHOW_QUL_WITHDRAW_TRANSITION],
  ['withdraw', YESTERDAY, STORAGE_KEY_SHOW_QUL_WITHDRAW_POST_TRANSITION],
  ['deposit', YESTERDAY, STORAGE_KEY_SHOW_QUL_DEPOSIT_POST_TRANSITION],
  ['deposit', TOMORROW, undefined],
  ['withdraw', null, undefined],
] as const)('tells once of the other company: %s, %s', (type, date, key) => {
  expect(showQULTransitionWarning(type, date)).toBe(key !== undefined)
  // The comparison is by identity and yields isBefore, which has to match the date, as the notices
  // before and after it are stored under separate keys. For null it is false, like
  // isBeforeQulTransition.
  acknowledgeQulTransition(type, date === TOMORROW)
  if (key) expect(syncStorageService.getBoolean(key)).toBe(false)
  expect(showQULTransitionWarning(type, date)).toBe(false)
})

// With the feature on, missing settings still give false, since nothing is known of the account
// yet. An empty settings object counts as loaded and names no second factor, so the advice becomes
// due.
it('advises to protect withdrawals only once it is known that the account doesn’t', () => {
  const { store, wrapper } = setUpApp(setFeatureFlags({ requestSignInTfaOnWithdraw: true }))
  const { result } = renderHook(useShowTfaWarning, { wrapper })
  expect(result.current).toBe(false)
  act(() => void store.dispatch(setAccountSettings({} as AccountSettings)))
  expect(result.current).toBe(true)
})

/**
 * Only the American service is on here. The case that turns isPlaidAvailableInUserCountry off
 * shows that the country overrules it and leads to the wire transfer.
 */
const PLAID = {
  isPlaidAvailableInUserCountry: true,
  isPlaidUSAvailable: true,
  isPlaidEUAvailable: false,
}
const fiat = { assetId: 'USD', isFiat: true }
const bitcoin = {
  assetId: 'XBT',
  isFiat: false,
  hasDepositBitcoinLightning: true,
  hasWithdrawalBitcoinLightning: true,
}

it.each([
  [{ ...fiat, type: 'withdraw', qulTransitionDate: TOMORROW }, Routes.QulTransitionWarning],
  [{ ...fiat, type: 'deposit', qulTransitionDate: TOMORROW }, Routes.WireTransferInstructions],
  [{ ...fiat, type: 'deposit', ...PLAID }, Routes.DepositInputView],
  [
    { ...fiat, type: 'deposit', ...PLAID, isPlaidAvailableInUserCountry: false },
    Routes.WireTransferInstructions,
  ],
  [
    { ...fiat, type: 'deposit', isAssetPayPalSupported: (id: string) => id === 'USD' },
    Routes.DepositInputView,
  ],
  [{ ...fiat, type: 'withdraw', isInteracWithdrawalsAvailable: true }, Routes.SelectFundingMethod],
  [{ ...fiat, type: 'withdraw' }, Routes.WithdrawalAmount],
  [{ ...bitcoin, type: 'deposit' }, Routes.SelectDepositBitcoinProtocol],
  [{ ...bitcoin, type: 'withdraw', balance: 1 }, Routes.SelectWithdrawalBitcoinProtocol],
  [{ ...bitcoin, type: 'withdraw' }, Routes.WithdrawalAddressSelect],
  [
    { assetId: 'USDT', isFiat: false, type: 'deposit', cryptoAssetHasManyNetworks: true },
    Routes.SelectCryptoFundingNetwork,
  ],
  [{ assetId: 'ETH', isFiat: false, type: 'deposit' }, Routes.CryptoDepositInstructions],
] as const)('begins %o at %s', (start, route) => {
  // Each start runs twice with the same mocks, first without an action and then with 'replace'.
  // One call on each mock proves that navigate is the default and that an action uses no other
  // method.
  const navigation = { navigate: vi.fn(), replace: vi.fn() }
  startFundingFlow({ ...start, navigation } as never)
  startFundingFlow({ ...start, navigation, action: 'replace' } as never)
  for (const open of [navigation.navigate, navigation.replace]) {
    // Only the asset is compared, so a change to the other params that a screen gets would pass
    // unnoticed here.
    expect(open).toHaveBeenCalledExactlyOnceWith(route, expect.objectContaining({ assetId: start.assetId }))
  }
})
