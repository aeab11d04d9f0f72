import i18next from 'i18next'
import { getApiErrorCode } from '@veltra/api/errorCodes'
import { API_AUTH_RATE_LIMIT_EXCEEDED } from '@veltra/api/errorCodes/codes'
import { isRefusal } from '@veltra/api/errorCodes/isRefusal'
import { findReason } from '@veltra/api/errorCodes/translateApiErrorCode'
import { openInDeviceBrowser } from '@veltra/app-shared/openInDeviceBrowser'
import { ToastService } from '@veltra/common-components/toast'
import { buildConfig } from '@veltra/framework/buildConfig'
import type { RootState } from '@veltra/framework/state'
import {
  describeExplanation,
  explainError,
  getMessageToShow,
  type Explanation,
} from '@veltra/market-data/errorAlerts/explainError'
import { explainRefusal } from '@veltra/orders/form/refusal'

/** These are told by a panel that leads on. */
const TOLD_ELSEWHERE: readonly string[] = ['suitability', 'canadian-limit']

const REFUSED = 'Errors.refused'

/**
 * Toasts tell of orders, whose user must not be left to guess: a refusal says so, whatever its reason, and a request that got
 * lost may have been carried out all the same.
 */
const explainFailure = (error: unknown, state: RootState): Explanation | undefined => {
  const message = getMessageToShow(error)
  if (message === undefined || TOLD_ELSEWHERE.includes(explainRefusal(error).name)) return undefined
  const explanation = explainError(message, state)
  if (explanation) return explanation
  const code = getApiErrorCode(error)
  if (code === API_AUTH_RATE_LIMIT_EXCEEDED) return { key: 'Errors.tooManyRequests' }
  if (!isRefusal(error)) return { key: 'Errors.noAnswer' }
  const reason = findReason(code)
  return reason ? { reason } : { key: REFUSED }
}

const getTexts = (explanation: Explanation) => {
  const text = describeExplanation(explanation, i18next.t(`${REFUSED}.message`))
  if (!('key' in explanation)) return { title: i18next.t(`${REFUSED}.title`), text }
  const { key, values } = explanation
  return {
    title: i18next.t(`${key}.title`, values),
    text,
    link: i18next.exists(`${key}.link`)
      ? i18next.t(`${key}.link`, { site: buildConfig.VELTRA_URL })
      : undefined,
  }
}

/** A tap closes the toast, and opens the page of an error that has one. */
export const showApiErrorToast = (error: unknown, state: RootState) => {
  const explanation = explainFailure(error, state)
  if (!explanation) return
  const { link, ...texts } = getTexts(explanation)
  ToastService.show({
    ...texts,
    tone: 'negative',
    onPress: () => link && void openInDeviceBrowser(link),
  })
}
