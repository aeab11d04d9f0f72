/*
 * Lays a few changed fields over a plain situation and compares the route that
 * getInitialFundingRouteName gives for it. The function returns at its first matching check, so
 * cases that meet several conditions, such as Interac together with the notice, pin the order of
 * the checks as well as their results.
 */
import { expect, it } from 'vitest'
import { getInitialFundingRouteName, type FundingSituation } from './getInitialFundingRouteName'

/**
 * Everything is off and the balance is 0, so a case names only what sets it apart. Type and asset
 * stay absent unless the case gives them.
 */
const PLAIN: FundingSituation = {
  isFiat: false,
  isDirectDepositAvailable: false,
  isInteracWithdrawalsAvailable: false,
  isTransitionNoticeDue: false,
  isLightningOffered: false,
  balance: 0,
  hasManyNetworks: false,
  isTfaWarningDue: false,
}
/**
 * Lightning alone decides for a deposit, but a withdrawal also needs a balance above 0: with 0 it
 * goes on to WithdrawalAddressSelect, with 0.1 to the choice of protocol.
 */
const BITCOIN = { assetId: 'XBT', isLightningOffered: true }
const DOLLAR = { assetId: 'USD', isFiat: true }

it.each<[start: string, situation: Partial<FundingSituation>, route: string]>([
  ['without an asset', { type: 'deposit' }, 'CurrencySearch'],
  ['a coin', { type: 'deposit', assetId: 'ETH' }, 'CryptoDepositInstructions'],
  [
    'a coin with many networks',
    { type: 'deposit', assetId: 'USDT', hasManyNetworks: true },
    'SelectCryptoFundingNetwork',
  ],
  [
    'a coin by PayPal',
    { type: 'deposit', assetId: 'ETH', isDirectDepositAvailable: true },
    'DepositInputView',
  ],
  ['Bitcoin', { type: 'deposit', ...BITCOIN }, 'SelectDepositBitcoinProtocol'],
  ['a currency by hand', { type: 'deposit', ...DOLLAR }, 'FundingWarning'],
  ['no Bitcoin to withdraw', { type: 'withdraw', ...BITCOIN }, 'WithdrawalAddressSelect'],
  ['Bitcoin to withdraw', { type: 'withdraw', ...BITCOIN, balance: 0.1 }, 'SelectWithdrawalBitcoinProtocol'],
  ['a currency to withdraw', { type: 'withdraw', ...DOLLAR }, 'WithdrawalAmount'],
  ['advice on second factors', { type: 'withdraw', ...DOLLAR, isTfaWarningDue: true }, 'FundingTfaWarning'],
  [
    'Interac before the notice',
    { type: 'withdraw', ...DOLLAR, isInteracWithdrawalsAvailable: true, isTransitionNoticeDue: true },
    'SelectFundingMethod',
  ],
  ['the notice', { type: 'withdraw', ...DOLLAR, isTransitionNoticeDue: true }, 'QulTransitionWarning'],
])('begins with the right screen: %s', (_start, situation, route) => {
  expect(getInitialFundingRouteName({ ...PLAIN, ...situation })).toBe(route)
})
