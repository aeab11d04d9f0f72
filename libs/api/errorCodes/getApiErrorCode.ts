import { ERROR_RATE_LIMIT_EXCEEDED } from '../httpStatus'
import type { ErrorItem } from '../reply'
import { ApiErrorCode } from './ApiErrorCode'
import * as codes from './codes'
import { getReply } from './describeFailure'
import { getApiErrors } from './getApiErrors'
import { isRefusal } from './isRefusal'

/** Texts of the exchange that say more than the class and type beside them. */
const CODES_BY_TEXT = new Map<string | undefined, ApiErrorCode>([
  ['EFSG:Invalid Token:Need Reauthentication', codes.API_ERROR_FUNDING_INVALID_TOKEN],
  ['EFunding:Invalid transaction:BadTokenNeedReauthenticationExpired', codes.API_ERROR_FUNDING_INVALID_TOKEN],
  [
    'EFunding:Invalid transaction:BadTokenNeedReauthenticationCorrupted',
    codes.API_ERROR_FUNDING_INVALID_TOKEN,
  ],
  ['BadTokenNeedReauthenticationExpired', codes.API_ERROR_FUNDING_INVALID_TOKEN],
  ['Client is from the US but the card is not debit', codes.API_FUNDING_CREDIT_CARD_NOT_ALLOWED],
  ['This value is too long. It should have 128 characters or less.', codes.API_AUTH_LOGIN_FAILED],
  ['CAL', codes.API_EBM_CAL_LIMIT_EXCEEDED],
  ["A completed action can't be modified", codes.API_ERROR_SCHEDULED_ACTION_WAS_COMPLETED],
  ['Rate limit exceeded:InvoiceCreationLimit', codes.API_ERROR_RATE_LIMIT_EXCEEDED_INVOICECREATIONLIMIT],
  ['Duplicate withdraw key', codes.API_FUNDING_DUPLICATE_WITHDRAW_KEY],
])

const CODES_BY_KEY = new Map([
  [
    'API_ERROR.API.INVALIDPARAMETER.PASSWORD.THIS_VALUE_IS_TOO_LONG_IT_SHOULD_HAVE_128_CHARACTERS_OR_LESS',
    codes.API_AUTH_LOGIN_FAILED,
  ],
])

const toKeyPart = (text: string) => text.toUpperCase().replaceAll(' ', '_')
const splitWords = (field: string) => field.replace(/([a-z])([A-Z])/g, '$1_$2')

/** These errors are told apart by the field that they concern. */
const FIELD_PARTS = new Map([
  ['API_ERROR.API.INVALIDPARAMETER', (field: string) => field.toUpperCase()],
  ['API_ERROR.FUNDING.FAILED', (field: string) => splitWords(field).toUpperCase()],
  ['API_ERROR.GENERAL.INVALID_ARGUMENTS', (field: string) => field.toUpperCase()],
])

const createKey = ({ errorClass, type, field, error }: ErrorItem) => {
  if (field && error) {
    return `API_ERROR.API.INVALIDPARAMETER.${field.toUpperCase()}.${toKeyPart(error.replaceAll('.', ''))}`
  }
  if (!errorClass || !type) return undefined
  const classPart = toKeyPart(errorClass)
  const key = `API_ERROR.${classPart === 'FSG' ? 'FUNDING' : classPart}.${toKeyPart(type)}`
  const toFieldPart = FIELD_PARTS.get(key)
  return field && toFieldPart ? `${key}.${toFieldPart(field)}` : key
}

/** Nothing for an item that names no reason. */
export const getCodeOfItem = (item: ErrorItem) => {
  const known = CODES_BY_TEXT.get(item.msg) ?? CODES_BY_TEXT.get(item.type) ?? CODES_BY_TEXT.get(item.error)
  if (known) return known
  const key = createKey(item)
  return key ? (CODES_BY_KEY.get(key) ?? ApiErrorCode.from(key)) : undefined
}

/** What stands in front of the exchange refuses without a reason. */
const CODES_BY_STATUS = new Map([
  [429, codes.API_AUTH_RATE_LIMIT_EXCEEDED],
  [451, codes.API_ACCOUNT_INVALID_PERMISSIONS],
])

/** The approval of the device comes with a second error that says what the matter is. */
export const checkForMandatoryDeviceApprovalError = (items: readonly ErrorItem[]) =>
  items.length > 1 && items.some(({ type }) => type === 'Mandatory device approval')

/** Takes whatever was caught. `defaultErrorCode` is for those that are no refusal of the exchange. */
export const getApiErrorCode = (
  error: unknown,
  { defaultErrorCode = codes.API_CONNECTION_ERROR }: { defaultErrorCode?: ApiErrorCode } = {},
): ApiErrorCode => {
  const items = getApiErrors(error) ?? []
  const item = checkForMandatoryDeviceApprovalError(items) ? items[1] : items[0]
  const code = item && getCodeOfItem(item)
  if (code) return code
  const isRateLimit = error instanceof Error && error.message === ERROR_RATE_LIMIT_EXCEEDED
  if (isRateLimit) return codes.API_AUTH_RATE_LIMIT_EXCEEDED
  const status = getReply(error)?.status
  // What was never sent may have failed for a fault of the server, which is no refusal.
  return status && status < 500 && isRefusal(error)
    ? (CODES_BY_STATUS.get(status) ?? codes.API_GENERAL_BAD_REQUEST)
    : defaultErrorCode
}
