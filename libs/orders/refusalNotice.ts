import i18next from 'i18next'
import { getApiErrorCode } from '@veltra/api/errorCodes'
import { API_AUTH_RATE_LIMIT_EXCEEDED } from '@veltra/api/errorCodes/codes'
import { isRefusal } from '@veltra/api/errorCodes/isRefusal'
import { findReason } from '@veltra/api/errorCodes/translateApiErrorCode'
import { openInDeviceBrowser } from '@veltra/app-shared/openInDeviceBrowser'
import { ToastService } from '@veltra/common-components/toast/ToastService'
import { buildConfig } from '@veltra/framework/buildConfig'
import type { RootState } from '@veltra/framework/state'
import {
  describeExplanation,
  explainError,
  getMessageToShow,
  type Explanation,
} from '@veltra/market-data/errorAlerts/explainError'

const REFUSED = 'Errors.refused'

/** An ended session leads to the sign-in by itself. */
const explainFailure = (error: unknown, state: RootState): Explanation | undefined => {
  const message = getMessageToShow(error)
  if (message === undefined) return undefined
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

/**
 * Says why an order wasn't taken. Its user must not be left to guess: a refusal says so, whatever its reason, and a request
 * that got lost may have been carried out all the same. A tap closes the notice, and opens the page of an error that has one.
 * `about` is what takes the notice back once it is tried again.
 */
export const showRefusal = (error: unknown, state: RootState, about?: string) => {
  const explanation = explainFailure(error, state)
  if (!explanation) return
  const { link, ...texts } = getTexts(explanation)
  ToastService.show({
    ...texts,
    tone: 'negative',
    about,
    onPress: () => link && void openInDeviceBrowser(link),
  })
}
