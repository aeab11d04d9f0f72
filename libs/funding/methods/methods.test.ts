import { expect, it } from 'vitest'
import type { DepositMethod, DepositStatus, WithdrawalStatus } from '@veltra/api/operations/fundingRecords'
import type { FundingMode } from '../fundingMode'
import { getFundingSDKMethod } from './getFundingSDKMethod'
import { getFundingSDKGroupedListItems } from './groupedLists'
import { parseFundingMethodName } from './parseFundingMethodName'
import { readDepositStatus, readWithdrawalStatus } from './transactionStatus'
import type { FundingAssetInfo, FundingMethodRecord } from './types'

const wording = {
  t: (key: string, params?: object) =>
    `${key.split('.').at(-1)}${params ? JSON.stringify(Object.values(params)) : ''}`,
  locale: 'en-US',
}

const EUR: FundingAssetInfo = {
  asset: 'EUR',
  name: 'Euro',
  isFiat: true,
  displayDecimals: 2,
  fundingDecimals: 2,
}
const ETH: FundingAssetInfo = {
  asset: 'ETH',
  name: 'Ethereum',
  isFiat: false,
  displayDecimals: 5,
  fundingDecimals: 10,
}

const make = (mode: FundingMode, assetInfo: FundingAssetInfo, method: Partial<FundingMethodRecord>) =>
  getFundingSDKMethod({ name: 'Method', asset: assetInfo.asset, ...method }, { mode, assetInfo, wording })

it.each([
  ['SEPA', 'StandardFiatDeposit', 'domestic', 'Bank'],
  ['Bank X (SWIFT)', 'StandardFiatDeposit', 'international', 'Bank'],
  ['Silvergate (SEN)', 'StandardFiatDeposit', 'other', 'Bank'],
  ['PayPal', 'PayPalDeposit', 'direct', 'PayPal'],
  ['Plaid US', 'PlaidUSDeposit', 'direct', 'PlaidUS'],
  ['Plaid EU', 'PlaidEUDeposit', 'direct', 'PlaidEU'],
  ['Interac E-Transfer', 'InteracETransferDeposit', 'direct', 'Interac'],
])('knows what kind of deposit %s is', (name, flowKey, category, type) =>
  expect(make('deposit', EUR, { name })).toMatchObject({ flowKey, category, icon: { type } }),
)

it('writes the least amount of a coin in full, since smaller deposits get lost', () => {
  const { texts } = make('deposit', ETH, {
    limits: { minimum: '0.0000001' },
    fee: '0.00000005',
    fee_percentage: '1.5',
  })
  expect(texts.minAmount).toBe('X_MINIMUM["0.0000001 ETH"]')
  expect(texts.feeEquation).toBe('FEE_EQUATION["0.00000005 ETH + 1.50%"]')
  expect(make('withdraw', EUR, {}).texts.minAmount).toBe('NO_MINIMUM')
})

it.each([
  [30, 'X_MINUTES[30]'],
  [null, undefined],
])('says how long a network takes that is told as %s', (confirmation_time, text) => {
  const deposit_network_info = { confirmation_time } as DepositMethod['deposit_network_info']
  expect(make('deposit', ETH, { deposit_network_info }).texts.processingTime).toBe(text)
})

const onNetwork = (name: string, network: string) =>
  make('withdraw', ETH, { name, withdrawal_network_info: { network } })

it('lists the networks of a coin, its own first', () => {
  const sdkMethods = [
    onNetwork('Arbitrum', 'Arbitrum One'),
    onNetwork('Ether', 'Ethereum'),
    onNetwork('Ether (hex)', 'Ethereum'),
  ]
  const { NetworksOfAsset, MethodsOfNetwork, RecommendedVsOtherMethods } = getFundingSDKGroupedListItems({
    sdkMethods,
    network: 'Ethereum',
    wording,
  })
  expect(NetworksOfAsset[0]?.items.map(({ type, itemTitle }) => [type, itemTitle])).toEqual([
    ['CryptoNetworkWithMultipleMethods', 'Ethereum'],
    ['CryptoNetworkWithOneMethod', 'Arbitrum One'],
  ])
  expect(MethodsOfNetwork[0]?.items.map(({ itemTitle }) => itemTitle)).toEqual(['Ether', 'Ether (hex)'])
  expect(RecommendedVsOtherMethods).toEqual([])
})

it('recommends one way to deposit a currency, and shows all bank transfers as one', () => {
  const names = ['SEPA', 'Etana Custody', 'PayPal', 'Bank X (SWIFT)', 'Plaid EU']
  const sdkMethods = names.map(name => make('deposit', EUR, { name }))
  const { RecommendedVsOtherMethods: groups } = getFundingSDKGroupedListItems({ sdkMethods, wording })
  expect(groups.map(({ items }) => items.map(({ type, itemTitle }) => itemTitle ?? type))).toEqual([
    ['Plaid EU'],
    ['PayPal', 'MANUAL_BANK_TRANSFER', 'Etana Custody'],
  ])
})

it('tells what may still be moved by all bank transfers together, in whatever time', () => {
  const deposit_limit = { rolling: { max: 1000, used: 400, period_hours: 48 } }
  const information = [{ miscellaneous: { deposit_limit } }]
  const sdkMethods = ['SEPA', 'CHAPS'].map(name => make('deposit', EUR, { name, information }))
  const { RecommendedVsOtherMethods: groups } = getFundingSDKGroupedListItems({ sdkMethods, wording })
  const [transfers] = groups
    .flatMap(({ items }) => items)
    .filter(({ type }) => type === 'ManualTransferMethods')
  expect(transfers?.itemTags).toContain('UP_TO_X["600 EUR"]')
})

const TRANSFER = { asset: 'XXBT', amount: '1', reference_id: 'A' }

it.each<[Partial<DepositStatus>, string]>([
  [{ status: 'Pending' }, 'Confirming'],
  [{ status: 'Pending', onhold: true }, 'OnHold'],
  [{ status: 'Failure', onhold: true }, 'Failed'],
  [{ status: 'Success', returned: true }, 'Returned'],
  [{ status: 'Settled', status_details: 'return' }, 'Returning'],
])('reads a deposit of %o as %s', (deposit, status) =>
  expect(readDepositStatus({ ...TRANSFER, created_time: 0, status: '', ...deposit }).statusNormalized).toBe(
    status,
  ),
)

it.each<[Partial<WithdrawalStatus>, string]>([
  [{ status: 'Pending' }, 'Sending'],
  [{ status: 'Pending', status_properties: ['return', 'canceled'] }, 'Canceled'],
  [{ status: 'Success', status_properties: ['return'] }, 'Returned'],
])('reads a withdrawal of %o as %s', (withdrawal, status) =>
  expect(
    readWithdrawalStatus({ ...TRANSFER, request_time: 0, status: '', ...withdrawal }).statusNormalized,
  ).toBe(status),
)

it.each([
  ['Bank X (SEPA Instant)', 'Bank X', 'SEPA Instant', true],
  ['ACH (Bank Y)', 'Bank Y', 'ACH', false],
  ['Wire', undefined, 'Wire', false],
  ['SIGNET (domestic)', 'Signature Bank', 'SIGNET', false],
])('finds bank and rail in %s', (fullName, name, transferMethod, isSEPA) => {
  const parsed = parseFundingMethodName(fullName)
  expect([parsed.name, parsed.transferMethod, parsed.getIsSEPA()]).toEqual([name, transferMethod, isSEPA])
})
