/*
 * Turns a failed request into at most one open dialog. An error is first reduced to a message,
 * then explained, and an error without a message or an explanation shows nothing. The alerts share
 * a flag that is set before the dialog opens and released by its buttons, so every button added
 * here must release it.
 */
import i18next from 'i18next'
import { config } from '@veltra/app-shared/config'
import { recordError } from '@veltra/app-shared/recordError'
import { openSupportService } from '@veltra/support/openSupportService'
import type { RootState } from '@veltra/framework/state'
import { showDialog, type DialogRequest } from '@veltra/platform/dialogs'
import { describeExplanation, explainError, getMessageToShow } from './explainError'

/** Keeps a second alert away while one is open. */
export const errorAlertRef = { isShowingAlert: false }
type AlertRef = typeof errorAlertRef

/** What the help centre says about an error. */
const ARTICLES: Readonly<Record<string, string | undefined>> = {
  'Errors.Order_Insufficient_margin': config.VELTRA_SUPPORT_INSUFFICIENT_MARGIN_ARTICLE_ID,
  'Errors.Order_Margin_allowance_exceeded': config.VELTRA_SUPPORT_MARGIN_ALLOWANCE_LIMITS_ARTICLE_ID,
}

/**
 * Not cancelable, because only a button's handler resets the flag; a dialog closed in another way
 * would keep all later alerts away.
 */
const createAlert = (title: string, message: string, ref: AlertRef): DialogRequest => ({
  title,
  message,
  buttons: [{ text: i18next.t('Shared.ok'), onPress: () => void (ref.isShowingAlert = false) }],
  cancelable: false,
})

/** The alert of an error that has texts of its own. */
export const getAlertArguments = (
  key: string,
  values: Record<string, string> | undefined,
  ref: AlertRef,
): DialogRequest => {
  const alert = createAlert(i18next.t(`${key}.title`, values), i18next.t(`${key}.message`, values), ref)
  const article = ARTICLES[key]
  // The link needs both a configured article and a text for its button; otherwise OK stands alone.
  if (!article || !i18next.exists(`${key}.linkText`)) return alert
  const openLink = () => {
    // This button doesn't run the handler of OK, so it has to release the flag itself.
    ref.isShowingAlert = false
    openSupportService.openArticle(article).catch(recordError)
  }
  return {
    ...alert,
    buttons: [...(alert.buttons ?? []), { text: i18next.t(`${key}.linkText`), onPress: openLink }],
  }
}

export const showApiErrorAlertMessage = (
  message: string,
  state: RootState,
  ref: AlertRef = errorAlertRef,
) => {
  // While an alert is open, a further error is dropped and not queued.
  const explanation = ref.isShowingAlert ? undefined : explainError(message, state)
  if (!explanation) return
  ref.isShowingAlert = true
  void showDialog(
    'key' in explanation
      ? getAlertArguments(explanation.key, explanation.values, ref)
      : createAlert(
          i18next.t('Shared.error'),
          describeExplanation(explanation, i18next.t('Errors.refused.message')),
          ref,
        ),
  )
}

/** For a request that nobody waits for, such as that of the balances. */
export const handlePrivateRequestError = (error: unknown, state: RootState) => {
  const message = getMessageToShow(error)
  if (message) showApiErrorAlertMessage(message, state)
}
