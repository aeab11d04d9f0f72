import { useEffect } from 'react'
import { useDispatch } from 'react-redux'
import { leaveFuturesClosingForm } from '@veltra/futures/orderForm/actions'
import { leaveSideForm } from '@veltra/order-form/draft/actions'
import { useTicketMarket } from './useTicketMarket'

/** A ticket that stays open while its screen turns to another market takes no order that ends a position along. */
export const useLeaveClosingOrder = () => {
  const dispatch = useDispatch()
  const { base, quote, instrument } = useTicketMarket()
  const pair = base + quote
  useEffect(
    () => () =>
      void dispatch(instrument ? leaveFuturesClosingForm(instrument) : leaveSideForm(pair, 'closing')),
    [dispatch, instrument, pair],
  )
}
