import i18next from 'i18next'
import type { MoneyEnd } from '@veltra/api/createMoneyEpic'
import { CSRF_REFUSED, getApiErrorCode, translateApiErrorCode } from '@veltra/api/errorCodes'
import { ToastService } from '@veltra/common-components/toast/ToastService'
import type { RootState } from '@veltra/framework/state'
import { getMessageToShow } from '@veltra/market-data/errorAlerts/explainError'
import { navigationService, navigatorRef } from '@veltra/navigation/navigationService'
import { createOrder, type PlacedOrder } from '@veltra/order-form/draft/actions'
import type { ReviewedOrder } from '@veltra/order-form/draft/ReviewedOrder'
import { isUndecided, isUnfilled } from '@veltra/order-form/outcome'
import { describePlacedOrder, type TradedMarket } from '@veltra/orders/describeTrade'
import { explainRefusal } from '@veltra/orders/form/refusal'
import { showRefusal } from '@veltra/orders/refusalNotice'
import { openCanadianPanel } from './review/openCanadianPanel'

const CONFIRMATION = 'CreateTrade.OrderConfirmation'

type TakenOrder = TradedMarket & Parameters<typeof isUndecided>[0]

/** What the exchange has made of an order, or that nobody knows yet what it has traded. */
export const describeTaken = (placed: PlacedOrder, order: TakenOrder, state: RootState) =>
  [
    describePlacedOrder(placed, order, state),
    isUndecided(order, placed.outcome) && `${i18next.t('CreateFuturesTrade.outcomeUnknown')}.`,
  ]
    .filter(Boolean)
    .join(' ')

export const showOrderPlaced = (placed: PlacedOrder, order: TakenOrder, state: RootState) => {
  if (isUnfilled(placed.outcome)) {
    return ToastService.show({
      title: i18next.t(`${CONFIRMATION}.orderCanceledAlert`),
      text: i18next.t(`${CONFIRMATION}.foundNothing`),
      tone: 'warning',
    })
  }
  ToastService.show({
    title: i18next.t(`${CONFIRMATION}.orderCreatedAlert`),
    text: describeTaken(placed, order, state),
    onPress: () => {
      if (navigatorRef.canGoBack()) navigationService.popToTop()
    },
  })
}

/** One that never went out has changed nothing, but another one may have: in a tunnel, the order before it. */
const showNotSent = (error: unknown) =>
  ToastService.show({
    title: i18next.t(`${CONFIRMATION}.notSent.title`),
    text: translateApiErrorCode(getApiErrorCode(error)),
    tone: 'negative',
    about: createOrder.type,
  })

/**
 * Tells how an order has ended to who doesn't see it in a review, or has left what has sent it. One of which nobody knows how
 * it has ended is looked for, and the search tells of it.
 */
export const showOrderEnd = (end: MoneyEnd<PlacedOrder>, order: ReviewedOrder, state: RootState) => {
  if (end.name === 'accepted') showOrderPlaced(end.result, order.summary, state)
  if (end.name !== 'refused') return
  if (getMessageToShow(end.error) === CSRF_REFUSED) showNotSent(end.error)
  else showRefusal(end.error, state, createOrder.type)
  if (explainRefusal(end.error).name === 'canadian-limit') openCanadianPanel(state)
}
