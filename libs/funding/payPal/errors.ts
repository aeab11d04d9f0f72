import i18next from 'i18next'
import { ApiErrorCode } from '@veltra/api/errorCodes'
import { explainRefusal } from '../explainRefusal'
import { PayPalServiceError } from './PayPalServiceError'

/** What the user can do about an error. */
export type PayPalErrorAction = 'goToDepositMethods' | 'goToAccounts' | 'openSupport' | 'retry'
/** In a deposit, or while an account is linked. */
export type PayPalErrorContext = 'authorization' | 'linking'

const CODE = 'API_ERROR.FUNDING.PAYPAL-E'

const NUMBERS: Record<PayPalErrorAction, readonly string[]> = {
  goToDepositMethods: ['0003', '0004'],
  goToAccounts: ['0017'],
  openSupport: ['0005', '0006', '0007', '0008', '0010', '0011', '0014'],
  retry: ['0019', '9999'],
}

const ACTIONS = new Map(
  Object.entries(NUMBERS).flatMap(([action, numbers]) =>
    numbers.map(number => [CODE + number, action as PayPalErrorAction] as const),
  ),
)

export const getPayPalApiErrorAction = ({ value }: ApiErrorCode) => ACTIONS.get(value)

/** Nothing for errors without texts of their own. */
export const getPayPalApiErrorTranslations = ({ value }: ApiErrorCode) =>
  i18next.exists(`${value}.TITLE`) && i18next.exists(`${value}.BODY`)
    ? { title: i18next.t(`${value}.TITLE`), body: i18next.t(`${value}.BODY`) }
    : undefined

/** With the reason, where the exchange has given one. */
export const getPayPalGenericErrorTranslations = (context: PayPalErrorContext, code?: ApiErrorCode) => {
  const key = `PAYPAL.GENERIC_ERROR.${context.toUpperCase()}`
  return { title: i18next.t(`${key}.TITLE`), body: explainRefusal(code, `${key}.BODY`) }
}

/** Has an error shown in words, unless the user has only changed their mind. */
export const handlePayPalError = (
  error: unknown,
  context: PayPalErrorContext,
  show: (title: string, description: string, action?: PayPalErrorAction) => void,
) => {
  if (error instanceof PayPalServiceError && error.isCancelled) return
  const code = error instanceof ApiErrorCode ? error : undefined
  const { title, body } =
    (code && getPayPalApiErrorTranslations(code)) ?? getPayPalGenericErrorTranslations(context, code)
  show(title, body, code && getPayPalApiErrorAction(code))
}
