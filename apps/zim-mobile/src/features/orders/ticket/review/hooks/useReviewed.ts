import { useState } from 'react'
import { useSelector, useStore } from 'react-redux'
import type { RootState } from '@veltra/framework/state'
import { isSameForm, type ReviewedOrder } from '@veltra/order-form/draft/ReviewedOrder'
import type { TradeDetails } from '@veltra/order-form/draft/TradeDetails'
import { editOrderSummarySelector } from '@veltra/orders/form/editSummary'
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

const getFee = ({ order, edited }: Review) => (order?.summary ?? edited)?.feeEstimation

/** The form may hold another order by now. */
const isSameOrder = ({ order: before }: Review, { order: now }: Review) =>
  before?.pair === now?.pair && (!before || !now || isSameForm(before.form, now.form))

const withFee = ({ order, edited }: Review, feeEstimation: number): Review => ({
  order: order && { ...order, summary: { ...order.summary, feeEstimation } },
  edited: edited && { ...edited, feeEstimation },
})

/**
 * What the user sees is what is sent, whatever becomes of the form, the market or the open order meanwhile. Only a fee that
 * wasn't known yet is added once it is.
 */
export const useReviewed = (edit: EditReview | undefined, isSent: boolean) => {
  const { getState } = useStore<RootState>()
  const [review, setReview] = useState(() => readReview(getState(), edit))
  const isFeeMissing = getFee(review) === null && !isSent
  const fee = useSelector((state: RootState) => {
    const now = isFeeMissing && readReview(state, edit)
    return now && isSameOrder(review, now) ? getFee(now) : null
  })
  if (typeof fee === 'number') setReview(withFee(review, fee))
  return review
}
