import i18next from 'i18next'
import { ToastService } from '@veltra/common-components/toast'
import { buildConfig } from '@veltra/framework/buildConfig'
import type { RootState } from '@veltra/framework/state'
import { navigationService } from '@veltra/navigation/navigationService'
import { explainError, type Explanation } from './explainError'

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
export const showApiErrorToast = (message: string, state: RootState) => {
  const explanation = explainError(message, state)
  if (!explanation) return
  const { link, ...texts } = getTexts(explanation)
  ToastService.show({
    ...texts,
    tone: 'negative',
    onPress: () => link && void navigationService.openInDeviceBrowser(link),
  })
}
