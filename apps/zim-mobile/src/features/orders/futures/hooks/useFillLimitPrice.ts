import { useLayoutEffect } from 'react'
import { useDispatch, useSelector } from 'react-redux'
import { NumberValue } from '@veltra/framework/NumberValue'
import type { RootState } from '@veltra/framework/state'
import { setFuturesOrderFormLimitPrice } from '@veltra/futures/orderForm/actions'
import {
  activeFuturesCreateOrderFormSelector,
  activeFuturesCreateOrderTradeSideSelector,
  futuresCreateOrderActiveInstrumentSelector,
  futuresCreateOrderFormFocusedControlSelector,
  isActiveFuturesLimitOrderSet,
} from '@veltra/futures/orderForm/selectors'

export const followsMarketSelector = (state: RootState) =>
  activeFuturesCreateOrderFormSelector(state)?.followsMarket ?? false

const isOfferWantedSelector = (state: RootState) =>
  followsMarketSelector(state) ||
  (!isActiveFuturesLimitOrderSet(state) && futuresCreateOrderFormFocusedControlSelector(state) !== 'limit')

/**
 * Offers the market's price as the limit of a new order that has none, unless the user has just taken it away. The offer
 * follows the market until the user touches it.
 */
export const useFillLimitPrice = (
  bid: number | undefined,
  ask: number | undefined,
  isEditing: boolean | undefined = false,
) => {
  const dispatch = useDispatch()
  const instrument = useSelector(futuresCreateOrderActiveInstrumentSelector)
  const isBuying = useSelector(activeFuturesCreateOrderTradeSideSelector) === 'buy'
  const isWanted = useSelector(isOfferWantedSelector) && !isEditing
  // In a later effect the user may have typed a price since this was drawn.
  useLayoutEffect(() => {
    if (!instrument || !isWanted || !bid || !ask) return
    dispatch(setFuturesOrderFormLimitPrice(instrument, new NumberValue(isBuying ? ask : bid), true))
  }, [dispatch, instrument, isWanted, isBuying, bid, ask])
}
