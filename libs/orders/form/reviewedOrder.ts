import { createSelector } from 'reselect'
import type { ReviewedOrder } from '@veltra/order-form/draft/ReviewedOrder'
import { assetPairIdSelector, currentOrderFormSelector } from '@veltra/order-form/draft/selectors'
import { orderParamsSelector } from './orderParams'
import { orderSummarySelector } from './summary'

/** The current form as an order; nothing while its market isn't known. */
export const reviewedOrderSelector = createSelector(
  [assetPairIdSelector, currentOrderFormSelector, orderSummarySelector, orderParamsSelector],
  (pair, form, summary, request): ReviewedOrder | undefined => summary && { pair, form, summary, request },
)
