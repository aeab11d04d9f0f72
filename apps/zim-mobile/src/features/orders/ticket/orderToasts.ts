import i18next from 'i18next'
import type { MoneyEnd } from '@veltra/api/createMoneyEpic'
import { API_BM_LIMIT_EXCEEDED } from '@veltra/api/errorCodes/codes'
import { translateApiErrorCode } from '@veltra/api/errorCodes/translateApiErrorCode'
import { ToastService } from '@veltra/common-components/toast/ToastService'
import type { RootState } from '@veltra/framework/state'
import { navigationService, navigatorRef } from '@veltra/navigation/navigationService'
import type { PlacedOrder } from '@veltra/order-form/draft/actions'
import type { ReviewedOrder } from '@veltra/order-form/draft/ReviewedOrder'
import { getAcceptedAs } from '@veltra/order-form/outcome'
import { describePlacedOrder } from '@veltra/orders/describeTrade'
import { explainRefusal } from '@veltra/orders/form/refusal'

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

export const showOrderPlaced = (placed: PlacedOrder, { summary }: ReviewedOrder, state: RootState) => {
  const acceptedAs = getAcceptedAs(placed)
  if (acceptedAs !== 'created') {
    const { title, text, tone } = NOT_CREATED[acceptedAs]
    return ToastService.show({ title: i18next.t(title), text: i18next.t(text), tone })
  }
  ToastService.show({
    title: i18next.t('CreateTrade.OrderConfirmation.orderCreatedAlert'),
    text: describePlacedOrder(placed, summary, state),
    onPress: () => {
      if (navigatorRef.canGoBack()) navigationService.popToTop()
    },
  })
}

/** Nobody can ask the user any more to confirm the order. */
export const showLimitExceeded = () =>
  ToastService.show({
    title: i18next.t('Shared.error'),
    text: translateApiErrorCode(API_BM_LIMIT_EXCEEDED),
    tone: 'negative',
  })

/** For an order whose screen is gone. Why another one failed is told by whoever has sent it. */
export const showOrderEnd = (end: MoneyEnd<PlacedOrder>, order: ReviewedOrder, state: RootState) => {
  if (end.name === 'accepted') showOrderPlaced(end.result, order, state)
  if (end.name === 'refused' && explainRefusal(end.error).name === 'suitability') showLimitExceeded()
}
