import { mergeMap } from 'rxjs'
import { trackEvent } from '@veltra/app-shared/tracking'
import { ofType, type Effect } from '@veltra/framework/effects'
import { orderBookService } from '@veltra/market-data/orderBook/service'
import { orderValidationDone, setOrderFormErrors, validateOrder } from '@veltra/order-form/draft/actions'
import { needsReview } from './needsReview'
import { checkOrder } from './orderRules'
import { reviewedOrderSelector } from './reviewedOrder'

type GetOrderBook = typeof orderBookService.getOrderBook

export const createValidateOrderEffects = (getOrderBook: GetOrderBook): readonly Effect[] => {
  const validateTrade$: Effect = (action$, state$) =>
    action$.pipe(
      ofType(validateOrder),
      mergeMap(({ payload: { onValid, onFatFinger } }) => {
        const order = reviewedOrderSelector(state$.value)
        // Without its market an order can't be checked, and so can't be sent.
        if (!order) return [orderValidationDone()]
        const { errors, events } = checkOrder(order.summary, state$.value)
        for (const error of events) trackEvent('Order Form - Error', { error, product: 'spotMargin' })
        if (Object.keys(errors).length === 0) {
          if (needsReview(order.summary, getOrderBook(order.summary))) onFatFinger?.()
          else onValid?.(order)
        }
        return [setOrderFormErrors(errors), orderValidationDone()]
      }),
    )
  return [validateTrade$]
}

export const validateOrderEffects = createValidateOrderEffects(market =>
  orderBookService.getOrderBook(market),
)
