import i18next from 'i18next'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { wasNeverSent } from '@veltra/api/csrf'
import {
  API_RELATED_ERROR_REGEX,
  convertErrorCodeToTranslationKey,
  convertIAPIErrorToEAPIError,
  CSRF_REFUSED,
  findReasonOf,
  GEORESTRICTION_REGEX,
  isErrorFalsySession,
  startCaseErrorCode,
} from '@veltra/api/errorCodes'
import { SessionEnded } from '@veltra/framework/SessionEnded'
import type { RootState } from '@veltra/framework/state'
import { BaseAndQuoteParser } from '../assets/identifiers'

const RESTRICTED = 'Errors.Account_Invalid_permissions_trading_restricted'

/**
 * What the user is to be told of, such as "Order:Insufficient funds". Nothing for an ended session, which leads to the
 * sign-in, and for a request that another one overtook. That a change was not made is told in any case.
 */
export const getMessageToShow = (error: unknown) => {
  if (error instanceof SessionEnded) return undefined
  const { message } = convertIAPIErrorToEAPIError(error) as Partial<Error>
  if (wasNeverSent(error) || message === CSRF_REFUSED) return CSRF_REFUSED
  return isErrorFalsySession({ message }) || message === 'API:Invalid nonce' ? undefined : message
}

/** "BTC/USD" for "XBTUSD"; a code that is no pair is one currency. */
const getNameOfRestricted = (code: string, state: RootState) => {
  const { base, quote } = BaseAndQuoteParser(state)(code)
  return base && quote ? `${getCommonAssetName(base)}/${getCommonAssetName(quote)}` : getCommonAssetName(code)
}

export type Explanation =
  /** The key of a title and a message. */
  | { key: string; values?: Record<string, string> }
  | { reason: string }
  /** The exchange's own, which many can't read: they go with a sentence. */
  | { words: string }

/** Nothing for an error that would mean nothing to the user. */
export const explainError = (message: string, state: RootState): Explanation | undefined => {
  const code = convertErrorCodeToTranslationKey(message)
  const key = `Errors.${code}`
  if (i18next.exists(`${key}.title`)) return { key }
  const restricted = GEORESTRICTION_REGEX.exec(code)?.[1]
  if (restricted)
    return { key: RESTRICTED, values: { pairOrCurrency: getNameOfRestricted(restricted, state) } }
  if (!API_RELATED_ERROR_REGEX.test(code)) return undefined
  const reason = findReasonOf(message)
  return reason ? { reason } : { words: startCaseErrorCode(code) }
}

/** What the user reads below the title. `sentence` says what has come of it where no reason is known. */
export const describeExplanation = (explanation: Explanation, sentence: string) => {
  if ('key' in explanation) return i18next.t(`${explanation.key}.message`, explanation.values)
  return 'reason' in explanation ? explanation.reason : `${sentence} (${explanation.words})`
}
