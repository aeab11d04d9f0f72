import i18next from 'i18next'
import type { MoneyEnd } from '@veltra/api/createMoneyEpic'
import { API_BM_LIMIT_EXCEEDED } from '@veltra/api/errorCodes/codes'
import { translateApiErrorCode } from '@veltra/api/errorCodes/translateApiErrorCode'
import { ToastService } from '@veltra/common-components/toast/ToastService'
import type { RootState } from '@veltra/framework/state'
import { navigationService, navigatorRef } from '@veltra/navigation/navigationService'
import type { PlacedOrder } from '@veltra/order-form/draft/actions'
import type { ReviewedOrder } from '@veltra/order-form/draft/ReviewedOrder'
import { isUnfilled } from '@veltra/order-form/outcome'
import { describePlacedOrder } from '@veltra/orders/describeTrade'
import { explainRefusal } from '@veltra/orders/form/refusal'

const CONFIRMATION = 'CreateTrade.OrderConfirmation'

export const showOrderPlaced = (
  placed: PlacedOrder,
  { summary }: Pick<ReviewedOrder, 'summary'>,
  state: RootState,
) => {
  if (isUnfilled(placed.outcome)) {
    return ToastService.show({
      title: i18next.t(`${CONFIRMATION}.orderCanceledAlert`),
      text: i18next.t(`${CONFIRMATION}.foundNothing`),
      tone: 'warning',
    })
  }
  ToastService.show({
    title: i18next.t(`${CONFIRMATION}.orderCreatedAlert`),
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
