import * as codes from '../errorCodes/codes'
import type { ApiErrorCode } from '../errorCodes/ApiErrorCode'

type Expected = readonly ApiErrorCode[] | 'all'
type ByStatus = Readonly<Partial<Record<number | 'any', Expected>>>

const TOKEN_EXPIRED: ByStatus = { any: [codes.API_ERROR_FUNDING_INVALID_TOKEN] }
/** The futures venue refuses an order, and the user reads why. */
const REFUSED: ByStatus = { 400: 'all', 401: 'all' }
const NO_FUNDING_METHOD: ByStatus = { 400: [codes.API_FUNDING_NO_FUNDING_METHOD] }

/** What goes wrong in the daily use of the exchange, by path and status. */
const EXPECTED: Readonly<Record<string, ByStatus>> = {
  '/session': {
    401: [codes.API_AUTH_LOGIN_FAILED, codes.API_AUTH_DEVICE_ERROR, codes.API_AUTH_MANDATORY_DEVICE_APPROVAL],
  },
  '/account/settings/tfa': {
    any: [codes.API_AUTH_ACCOUNT_UNCONFIRMED],
    401: [codes.API_AUTH_LOGIN_FAILED],
  },
  '/account': {
    400: [codes.API_ERROR_INVALIDPARAMETER_THIS_VALUE_SHOULD_NOT_BE_BLANK],
    401: [codes.API_AUTH_LOGIN_FAILED, codes.API_AUTH_USERNAME_NOT_AVAILABLE],
  },
  '/rewards/referrals': { 401: [codes.API_ERROR_SESSION_EXPIRED] },
  '/deposits/pwmb': { 400: 'all' },
  '/deposits/pwmb/ptl/<refId>/<quoteId>': TOKEN_EXPIRED,
  '/deposits/pwmb/ptl': TOKEN_EXPIRED,
  '/deposits/credit-card': { 400: 'all' },
  '/trades/ptl': {
    400: [
      codes.API_QUANTITY_TOO_LARGE,
      codes.API_QUANTITY_TOO_SMALL,
      codes.API_PTL_INSUFFICIENT_FUNDS,
      codes.API_PTL_NOT_ENOUGH_DEPTH_ON_BOOK,
    ],
  },
  '/deposits/credit-card/add': { 400: [codes.API_FUNDING_CARD_CONFLICT, codes.API_FUNDING_DISALLOWED_BANK] },
  '/deposits/credit-card/3d-secure/confirm': {
    400: [codes.API_FUNDING_CARD_CONFLICT, codes.API_FUNDING_INVALID_TRANSACTION],
  },
  '/deposits/credit-card/ptl': { 400: [codes.API_FUNDING_INVALID_TRANSACTION] },
  '/trades/ptl/<id>': { 400: [codes.API_PTL_INSUFFICIENT_FUNDS, codes.API_PTL_NOT_ENOUGH_DEPTH_ON_BOOK] },
  '/trades/ptl/pairs': { 400: [codes.API_TRADE_USER_LOCKED] },
  '/trades/ptl/quotes/limits': {
    400: [codes.API_PTL_NOT_ENOUGH_DEPTH_ON_BOOK, codes.API_QUANTITY_TOO_LARGE],
  },
  '/instant/pay': {
    400: [
      codes.API_PTL_INSUFFICIENT_FUNDS,
      codes.API_FUNDING_RATE_LIMIT_EXCEEDED,
      codes.API_FUNDING_INVALID_TRANSACTION,
    ],
  },
  '/deposits/addresses': { 400: [codes.API_FUNDING_TOO_MANY_ADDRESSES] },
  '/deposits/methods': NO_FUNDING_METHOD,
  '/withdrawals/methods': NO_FUNDING_METHOD,
  '/withdrawals/addresses': { 400: [codes.API_FUNDING_VERIFICATION_NEEDED] },
  '/withdrawals/fee': {
    400: [
      codes.API_FUNDING_FEE_AMOUNT_IS_GREATER_THAN_ASSET_AMOUNT,
      codes.API_FUNDING_INVALID_AMOUNT,
      codes.API_ERROR_INVALIDPARAMETER_THIS_VALUE_SHOULD_NOT_BE_BLANK,
    ],
  },
  '/devices/approved': { 401: [codes.API_DEVICE_APPROVAL_FAILED] },
  '/devices/check': {
    400: [codes.API_AUTH_DEVICE_ERROR, codes.API_DEVICE_APPROVAL_FAILED, codes.API_DEVICE_APPROVAL_NOT_FOUND],
  },
  '/derivatives/api/v4/sendorder': REFUSED,
  '/derivatives/api/v4/editorder': REFUSED,
  '/derivatives/api/v4/cancelorder': REFUSED,
  '/derivatives/api/v4/leveragepreferences': REFUSED,
  '/derivatives/api/v4/crossexchangetransfer/out': REFUSED,
}

/** The code of a refused field names the field, which doesn't matter here. */
const withoutField = (key: string) => key.replace(/^(API_ERROR\.API\.INVALIDPARAMETER)\.[^.]*\.(?=.)/, '$1.')

export const isExpectedError = (path: string, status: number, key: string) => {
  const row = EXPECTED[path]
  return [row?.[status], row?.any].some(
    expected =>
      expected === 'all' || expected?.some(({ value }) => value === key || value === withoutField(key)),
  )
}
