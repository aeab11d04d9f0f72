import type { TFunction } from 'i18next'
import {
  API_FUNDING_INVALID_AMOUNT,
  API_FUNDING_LIMIT_AMOUNT_TOO_LARGE,
  API_FUNDING_LIMIT_AMOUNT_TOO_SMALL,
  API_GENERAL_BAD_REQUEST,
  type ApiErrorCode,
} from '@veltra/api/errorCodes'
import { getExchangeTime } from '@veltra/api/exchangeTime'
import type { LightningRequest, WithdrawalMethod } from '@veltra/api/operations/fundingRecords'
import type { NumberValue } from '@veltra/framework/NumberValue'
import { isAddressLengthValid, isAddressValid } from '@veltra/funding/addressRules'

const KEY = 'Funding.bitcoinLightning.withdrawValidation'

/** What the exchange may say of an invoice, as a text of its field. */
const REFUSALS: Readonly<Record<string, string>> = {
  [API_FUNDING_INVALID_AMOUNT.value]: 'noAmount',
  [API_FUNDING_LIMIT_AMOUNT_TOO_SMALL.value]: 'minLimit',
  [API_FUNDING_LIMIT_AMOUNT_TOO_LARGE.value]: 'maxLimit',
  [API_GENERAL_BAD_REQUEST.value]: 'invalid',
}

export const isRefusalOfInvoice = ({ value }: ApiErrorCode) => value in REFUSALS

export const isExpired = ({ expiry }: LightningRequest) =>
  expiry !== undefined && expiry <= getExchangeTime() / 1000

/** What is wrong with an invoice, the first thing first; nothing if it can be paid. */
export const withdrawalRequestValidationMessage = (
  t: TFunction,
  request: string,
  rules: WithdrawalMethod['validate'],
  error: ApiErrorCode | undefined,
  decoded: LightningRequest | undefined,
  shown: { min: string; max: string; amount: string },
  availableMaximum: NumberValue | undefined,
  amount: NumberValue | undefined,
) => {
  const rule = rules?.address
  if (!rule || !request) return undefined
  if (!isAddressLengthValid(request, rule) || !isAddressValid(request, rule)) return t(`${KEY}.invalid`)
  if (amount?.gt(0) && availableMaximum?.lt(amount)) {
    return t(`${KEY}.notEnoughBalance`, shown)
  }
  const refusal = error && REFUSALS[error.value]
  if (refusal) return t(`${KEY}.${refusal}`, shown)
  if (!decoded) return undefined
  if (decoded.paid) return t(`${KEY}.paid`)
  if (isExpired(decoded)) return t(`${KEY}.expired`)
  // The sender can't name an amount, so there would be none to review.
  return amount?.gt(0) ? undefined : t(`${KEY}.noAmount`)
}
