import { useEffect } from 'react'
import { useSelector, useStore } from 'react-redux'
import { NumberValue } from '@veltra/framework/NumberValue'
import type { RootState } from '@veltra/framework/state'
import { setFuturesOrderFormLimitPrice } from '@veltra/futures/orderForm/actions'
import {
  activeFuturesCreateOrderTradeSideSelector,
  futuresCreateOrderFormFocusedControlSelector,
  isActiveFuturesLimitOrderSet,
} from '@veltra/futures/orderForm/selectors'

/** Offers the market's price as the limit of a new order that has none, unless the user has just taken it away. */
export const useFillLimitPrice = (
  bid: number | undefined,
  ask: number | undefined,
  isEditing: boolean | undefined = false,
) => {
  const store = useStore<RootState>()
  const isTyping = useSelector(futuresCreateOrderFormFocusedControlSelector) === 'limit'
  const isNeeded = !useSelector(isActiveFuturesLimitOrderSet) && !isEditing && !isTyping
  useEffect(() => {
    if (!isNeeded || !bid || !ask) return
    const isBuying = activeFuturesCreateOrderTradeSideSelector(store.getState()) === 'buy'
    store.dispatch(setFuturesOrderFormLimitPrice(new NumberValue(isBuying ? ask : bid)))
  }, [isNeeded, bid, ask, store])
}
