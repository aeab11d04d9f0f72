import { expect, it } from 'vitest'
import { API_FUNDING_LIMIT_AMOUNT_TOO_SMALL, type ApiErrorCode } from '@veltra/api/errorCodes'
import type { LightningRequest } from '@veltra/api/operations/fundingRecords'
import { NumberValue } from '@veltra/framework/NumberValue'
import { withdrawalRequestValidationMessage } from './withdrawalRequestValidationMessage'

const RULES = { address: { regex: '^lnbc[0-9a-f]+$' } }
const translate = ((key: string) => key.split('.').at(-1)) as never
const LATER = Date.now() / 1000 + 60

it.each<[string | undefined, string, LightningRequest | undefined, string | undefined, ApiErrorCode?]>([
  [undefined, '', undefined, undefined],
  ['invalid', 'bc1', undefined, undefined],
  ['notEnoughBalance', 'lnbc1', { paid: true }, '2'],
  ['minLimit', 'lnbc1', { expiry: LATER }, '0.1', API_FUNDING_LIMIT_AMOUNT_TOO_SMALL],
  ['paid', 'lnbc1', { paid: true, expiry: 1 }, '0.1'],
  ['expired', 'lnbc1', { expiry: 1 }, '0.1'],
  ['noAmount', 'lnbc1', { expiry: LATER }, '0'],
  [undefined, 'lnbc1', { expiry: LATER }, '0.1'],
])('says “%s” of an invoice', (message, request, decoded, amount, error) => {
  const sum = amount === undefined ? undefined : new NumberValue(amount)
  const most = new NumberValue(1)
  const shown = { min: '0', max: '1', amount: String(sum) }
  expect(
    withdrawalRequestValidationMessage(translate, request, RULES, error, decoded, shown, most, sum),
  ).toBe(message)
})
