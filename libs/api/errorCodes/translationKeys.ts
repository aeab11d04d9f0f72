/** The classes of errors whose own words may be shown where there is no text for them. */
export const API_RELATED_ERROR_REGEX = /^(General|Order|API|Query|Trade|Service|Account|Auth)/

/** Names what is restricted, a pair or a currency, and the region. */
export const GEORESTRICTION_REGEX = /Account_Invalid_permissions_([A-Z.]+)_trading_restricted_for_([A-Z]+)./

/** "Order:Insufficient margin" has its texts under "Errors.Order_Insufficient_margin". */
export const convertErrorCodeToTranslationKey = (message: string) => message.replace(/[:\s]+/g, '_')

const WORD = /\p{Lu}*\p{Ll}+|\p{Lu}+|\d+/gu

/** The reason in a key as words to read: "Order_Insufficient_margin" says "Insufficient Margin". */
export const startCaseErrorCode = (key: string) =>
  (key.slice(Math.max(0, key.indexOf('_'))).match(WORD) ?? [])
    .map(word => word.charAt(0).toUpperCase() + word.slice(1))
    .join(' ')

const FUTURES_ORDER_ERRORS: ReadonlySet<string> = new Set([
  'OUTSIDE_PRICE_COLLAR',
  'WOULD_NOT_REDUCE_POSITION',
  'BAD_PRICE',
  'QUANTITY_NOT_RESPECTED',
  'POST_WOULD_EXECUTE',
  'IOC_WOULD_NOT_EXECUTE',
  'INSUFFICIENT_MARGIN',
  'TRAILING_STOP_ORDER_LIMIT_EXCEEDED',
  'DUPLICATE_CLIENT_ORDER_ID',
  'OUTCOME_UNKNOWN',
  'SESSION_OVER',
])

/** The app's own word for a change that came too late. */
export const ORDER_NO_LONGER_OPEN = 'ORDER_NO_LONGER_OPEN'

/** What is said in the same words about orders of other markets. */
const SHARED_TEXTS = new Map([
  [ORDER_NO_LONGER_OPEN, 'Errors.Order_Unknown_order.message'],
  ['Market in maintenance', 'Errors.Service_Unavailable.message'],
])

export const convertFuturesErrorCodeToTranslationKey = (code: string) =>
  SHARED_TEXTS.get(code) ?? `FuturesOrderErrors.${FUTURES_ORDER_ERRORS.has(code) ? code : 'GENERIC'}`
