import { useState } from 'react'
import { useSelector, useStore } from 'react-redux'
import type { RootState } from '@veltra/framework/state'
import type { ReviewedOrder } from '@veltra/order-form/draft/ReviewedOrder'
import type { TradeDetails } from '@veltra/order-form/draft/TradeDetails'
import { editOrderSummarySelector } from '@veltra/orders/form/editSummary'
import { feeOfReviewedSelector } from '@veltra/orders/form/fee'
import { reviewedOrderSelector } from '@veltra/orders/form/reviewedOrder'
import type { EditReview } from '../routes'

interface Review {
  readonly order?: ReviewedOrder
  readonly edited?: TradeDetails
}

const readReview = (state: RootState, edit: EditReview | undefined): Review =>
  edit
    ? { edited: editOrderSummarySelector(state, edit.editOrderParams) }
    : { order: reviewedOrderSelector(state) }

const readFee = (state: RootState, { order }: Review, edit: EditReview | undefined) =>
  order ? feeOfReviewedSelector(state, order) : readReview(state, edit).edited?.feeEstimation

const withFee = ({ order, edited }: Review, feeEstimation: number): Review => ({
  order: order && { ...order, summary: { ...order.summary, feeEstimation } },
  edited: edited && { ...edited, feeEstimation },
})

/**
 * What the user sees is what is sent, whatever becomes of the form, the market or the open order meanwhile. Only the fee
 * follows: it may not be known yet, and the market may come to the order's limit.
 */
export const useReviewed = (edit: EditReview | undefined, isSent: boolean) => {
  const { getState } = useStore<RootState>()
  const [review, setReview] = useState(() => readReview(getState(), edit))
  const fee = useSelector((state: RootState) => (isSent ? null : readFee(state, review, edit)))
  if (typeof fee === 'number' && fee !== (review.order?.summary ?? review.edited)?.feeEstimation) {
    setReview(withFee(review, fee))
  }
  return review
}
