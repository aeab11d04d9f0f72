import i18next from 'i18next'
import { getApiErrors } from '@veltra/api/errorCodes'
import { ERROR_RATE_LIMIT_EXCEEDED } from '@veltra/api/httpStatus'
import { ToastService } from '@veltra/common-components/toast'
import { buildConfig } from '@veltra/framework/buildConfig'
import type { RootState } from '@veltra/framework/state'
import {
  explainError,
  getMessageToShow,
  type Explanation,
} from '@veltra/market-data/errorAlerts/explainError'
import { navigationService } from '@veltra/navigation/navigationService'

/**
 * Toasts tell of orders, whose user must not be left to guess: a request that got lost may have been carried out all
 * the same.
 */
const explainFailure = (error: unknown, state: RootState): Explanation | undefined => {
  const message = getMessageToShow(error)
  if (!message) return undefined
  const explanation = explainError(message, state)
  if (explanation || getApiErrors(error)) return explanation
  return { key: message === ERROR_RATE_LIMIT_EXCEEDED ? 'Errors.tooManyRequests' : 'Errors.noAnswer' }
}

const getTexts = (explanation: Explanation) => {
  if ('words' in explanation) return { title: i18next.t('Shared.error'), text: explanation.words }
  const { key, values } = explanation
  return {
    title: i18next.t(`${key}.title`, values),
    text: i18next.t(`${key}.message`, values),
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
    onPress: () => link && void navigationService.openInDeviceBrowser(link),
  })
}
