import { expect, it, vi } from 'vitest'
import { ApiErrorCode } from '@veltra/api/errorCodes'
import type { DepositMethod, FieldRule } from '@veltra/api/operations/fundingRecords'
import { stateAfter } from '@veltra/testing/startStore'
import { isAddressLengthValid, isAddressValid } from './addressRules'
import { saveSelectedInstitution, setDepositAmount } from './depositDraft'
import { setDepositLimits, setDepositMethods } from './deposits/actions'
import { FundingMode } from './fundingMode'
import { getFundingDisplayNames, getName, parseFundingMethodMinimum } from './methodTexts'
import { assetHasMultipleNetworksForFunding, assetHasOneNetworkMultipleMethods } from './networks'
import { handlePayPalError } from './payPal/errors'
import { PayPalServiceError } from './payPal/PayPalServiceError'
import { getDailyLimit, describeDynamicDepositLimit, getWeeklyLimit } from './remainingLimits'
import { unavailableDepositMethodsSelector } from './unavailableDepositMethods'

it('keeps the last three banks, the latest first', () => {
  const after = (...ids: string[]) =>
    stateAfter(...ids.map(saveSelectedInstitution)).funding.plaidEULastSelectedInstitutionIds
  expect(after('a', 'b', 'c', 'd')).toEqual(['d', 'c', 'b'])
  expect(after('a', 'b', 'c', 'd', 'b')).toEqual(['b', 'd', 'c'])
})

it.each([
  [{ maxPerDeposit: 2000, rollingMax: 10_000, rollingUsed: 9000 }, 1000, 24],
  [{ maxPerDeposit: '500', rollingMax: '10000', rollingUsed: '9000' }, 500, 0],
  [{ maxPerDeposit: '500' }, 500, 0],
  [{ rollingMax: 0.3, rollingUsed: 0.1 }, 0.2, 24],
  [{ rollingMax: 10, rollingUsed: 12 }, -2, 24],
  [{ rollingUsed: 5 }, undefined, 24],
])('of %o leaves %s for one deposit, and says for how long', (limits, max, periodHours) => {
  expect(describeDynamicDepositLimit({ ...limits, periodHours: 24 })).toMatchObject({ max, periodHours })
})

it('names what is left of a limit, but not a limit that is used up', () => {
  const formatter = { formatToParts: (value: unknown) => ({ formattedValue: String(value) }) } as never
  expect(getDailyLimit(formatter, { limit: { daily: '0.3' }, used: { daily: '0.1' } })).toBe('0.2 USD')
  expect(getDailyLimit(formatter, { limit: { daily: '5' }, used: { daily: '5' } })).toBeUndefined()
  expect(getWeeklyLimit(formatter, { limit: { weekly: '0' } })).toBe('0 USD')
})

it.each([
  ['Clear Junction (SEPA)', 'Clear Junction'],
  ['ACH (Silvergate)', 'Silvergate'],
  ['ACH', 'ACH'],
  ['Fidor Bank AG (SEPA)', 'Fidor Bank'],
  [' EFT ', 'EFT'],
])('reads the bank of %s', (fullName, name) => {
  expect(getName({ fullName })).toBe(name)
})

it('names the network of a transfer where the configuration does', () => {
  const method = { name: 'SEPA', name_display: 'Bank (SEPA)' }
  expect(getFundingDisplayNames(method, 'EUR', { 'Bank (SEPA)': 'Europe' })).toEqual({
    transferMethod: 'Europe',
    name: 'Bank',
  })
  expect(getFundingDisplayNames(method, 'EUR', {}).transferMethod).toBe('Bank (SEPA)')
})

it.each([
  ['5.0000', '5 BTC'],
  ['0.00050', '0.0005 BTC'],
  ['100', '100 BTC'],
  ['0.0000', undefined],
  [undefined, undefined],
])('writes the minimum %s as %s', (minimum, text) => {
  const t = (_key: string, values?: object) => Object.values(values ?? {}).join(' ')
  const method = { limits: { minimum } }
  expect(parseFundingMethodMinimum({ assetId: 'XBT', mode: FundingMode.Deposit, method, t })).toBe(text)
})

const RULE: FieldRule = { regex: '^bc1', min_length: 5, max_length: 8 }
it.each([
  ['bc1abc', RULE, true, true],
  ['bc1', RULE, false, true],
  ['xx1abc', RULE, true, false],
  ['', RULE, false, false],
  ['', { ...RULE, optional: true }, true, true],
  ['12a', { type: 'digits' }, true, false],
  ['abc', { regex: '(' }, true, true],
  ['', undefined, true, true],
])('checks %o by %o', (text, rule, isLong, isRight) => {
  expect([isAddressLengthValid(text, rule), isAddressValid(text, rule)]).toEqual([isLong, isRight])
})

const deposit = (name: string, more: Partial<DepositMethod> = {}): DepositMethod => ({
  name,
  asset: 'CAD',
  ...more,
})
const onNetwork = (network?: string) => deposit(String(network), { deposit_network_info: { network } })

it.each([
  [['Ethereum', 'Ethereum', 'Tron'], true, false],
  [['Ethereum', 'Ethereum'], false, true],
  [['Ethereum'], false, false],
  [[], false, false],
])('with methods on %o offers networks: %s, methods: %s', (networks, hasNetworks, hasMethods) => {
  const state = stateAfter(setDepositMethods({ CAD: networks.map(onNetwork) }))
  const funding = { assetName: 'CAD', fundingMode: FundingMode.Deposit }
  expect(assetHasMultipleNetworksForFunding(state, funding)).toBe(hasNetworks)
  expect(assetHasOneNetworkMultipleMethods(state, funding)).toBe(hasMethods)
})

it.each([
  ['99', 1, []],
  ['100', 1, []],
  ['100.01', 1, ['interac', 'manual']],
  ['501', 0.01, ['interac']],
  ['501', null, ['interac']],
  ['500,5', null, ['interac']],
  ['150', 0.5, []],
  ['nothing', 1, []],
])('closes for %s at a price of %s the methods %o', (amount, price, closed) => {
  const state = stateAfter(
    setDepositMethods({
      CAD: [deposit('Interac', { id: '23', limits: { maximum: '500' } }), deposit('EFT')],
    }),
    setDepositLimits('CAD', { limit: { daily: '1000' }, used: { daily: '900' } }),
    setDepositAmount(amount),
  )
  expect(unavailableDepositMethodsSelector(state, { assetName: 'CAD', price })).toEqual(closed)
})

it('says nothing of a payment service that the user has closed, and knows what helps with its errors', () => {
  const show = vi.fn()
  handlePayPalError(new PayPalServiceError(new Error('cancelled')), 'linking', show)
  expect(show).not.toHaveBeenCalled()
  handlePayPalError(ApiErrorCode.from('API_ERROR.FUNDING.PAYPAL-E0017'), 'linking', show)
  expect(show.mock.lastCall?.[2]).toBe('goToAccounts')
  handlePayPalError(new PayPalServiceError(new Error('broken')), 'linking', show)
  expect(show.mock.lastCall?.[2]).toBeUndefined()
})
