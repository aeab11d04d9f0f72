import { useSelector } from 'react-redux'
import { makerFeesSelector, takerFeesSelector } from '@veltra/api/apiSlice/selectors'
import type { TradeDetails } from '@veltra/order-form/draft/TradeDetails'
import type { OrderOutcome } from '@veltra/order-form/outcome'
import { withCurrentFigures } from '@veltra/orders/form/currentFigures'
import { isSetOff } from '@veltra/orders/form/isSetOff'
import { getJump, useReviewTicker } from '../../../hooks/useReviewTicker'

/** What a reviewed order comes to by now, and what the market has done to it since it was reviewed. */
export const useCurrentFigures = (
  reviewed: TradeDetails | undefined,
  isSent: boolean,
  outcome: OrderOutcome | undefined,
) => {
  const ticker = useReviewTicker(reviewed, isSent)
  const pair = reviewed ? reviewed.base + reviewed.quote : ''
  const taker = useSelector(takerFeesSelector)?.[pair]
  const maker = useSelector(makerFeesSelector)?.[pair]
  if (!reviewed) return {}
  const tradeDetails = withCurrentFigures(reviewed, { taker, maker, ticker }, outcome)
  return {
    tradeDetails,
    /** In per cent, since the review was opened; nothing while the price is about the same. */
    priceJump: getJump(reviewed.price, tradeDetails.price),
    isReached: isSetOff(reviewed, ticker),
  }
}
