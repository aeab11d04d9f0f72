import i18next from 'i18next'
import type { MoneyEnd } from '@veltra/api/createMoneyEpic'
import { API_BM_LIMIT_EXCEEDED } from '@veltra/api/errorCodes/codes'
import { translateApiErrorCode } from '@veltra/api/errorCodes/translateApiErrorCode'
import { ToastService } from '@veltra/common-components/toast/ToastService'
import { navigationService, navigatorRef } from '@veltra/navigation/navigationService'
import type { PlacedOrder } from '@veltra/order-form/draft/actions'
import type { ReviewedOrder } from '@veltra/order-form/draft/ReviewedOrder'
import { getAcceptedAs } from '@veltra/order-form/outcome'
import { explainRefusal } from '@veltra/orders/form/refusal'
import { prettifyOrderSubmissionDescription } from '@veltra/orders/prettifyOrderSubmissionDescription'

const NOT_CREATED = {
  unfilled: {
    title: 'CreateTrade.OrderConfirmation.orderCanceledAlert',
    text: 'CreateTrade.OrderConfirmation.foundNothing',
    tone: 'warning',
  },
  repeated: {
    title: 'CreateTrade.OrderConfirmation.successTitle.repeated',
    text: 'FuturesOrderErrors.DUPLICATE_CLIENT_ORDER_ID',
    tone: 'info',
  },
} as const

export const showOrderPlaced = (placed: PlacedOrder, { summary }: ReviewedOrder) => {
  const acceptedAs = getAcceptedAs(placed)
  if (acceptedAs !== 'created') {
    const { title, text, tone } = NOT_CREATED[acceptedAs]
    return ToastService.show({ title: i18next.t(title), text: i18next.t(text), tone })
  }
  const suffix = summary.leverage ? 'withLeverage' : 'noLeverage'
  ToastService.show({
    title: i18next.t('CreateTrade.OrderConfirmation.orderCreatedAlert'),
    text: i18next.t(`CreateTrade.OrderConfirmation.orderSubmissionSuffixMessages.${suffix}`, {
      message: prettifyOrderSubmissionDescription(placed.description),
    }),
    onPress: () => {
      if (navigatorRef.canGoBack()) navigationService.popToTop()
    },
  })
}

/** Nobody can ask the user any more to confirm the order. */
const showLimitExceeded = () =>
  ToastService.show({
    title: i18next.t('Shared.error'),
    text: translateApiErrorCode(API_BM_LIMIT_EXCEEDED),
    tone: 'negative',
  })

/** For an order whose screen is gone. Why another one failed is told by whoever has sent it. */
export const showOrderEnd = (end: MoneyEnd<PlacedOrder>, order: ReviewedOrder) => {
  if (end.name === 'accepted') showOrderPlaced(end.result, order)
  if (end.name === 'refused' && explainRefusal(end.error).name === 'suitability') showLimitExceeded()
}

/** For an edit; of a new order it is told by whoever has sent it. */
export const showCodeRefused = () => {
  const error = 'Errors.General_Permission_denied_2FA_authentication_failed'
  ToastService.show({
    title: i18next.t(`${error}.title`),
    text: i18next.t(`${error}.message`),
    tone: 'negative',
  })
}
