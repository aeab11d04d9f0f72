import { useStore } from 'react-redux'
import type { Action } from '@veltra/framework/createAction'
import type { RootState } from '@veltra/framework/state'
import { closeFuturesPositionOrder } from '@veltra/futures/orderForm/actions'
import { createClosingOrder } from '@veltra/margin/positions/closingOrder'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { isFuturesPosition, type AnyPosition } from '../position'

/** Leads from a position to the ticket of its market, filled with the order that ends it. The user still has to send it. */
export const useCloseOrSettlePosition = () => {
  const { dispatch, getState } = useStore<RootState, Action>()
  const { navigate, leadOn } = useNavigation()
  return (position: AnyPosition, isSettled = false) => {
    const { base, quote } = position
    const instrument = isFuturesPosition(position) ? position.instrument : undefined
    if (!isFuturesPosition(position)) createClosingOrder(getState(), position, isSettled).forEach(dispatch)
    leadOn(() => {
      navigate(Routes.AssetPairDetails, {
        baseSymbol: base,
        quoteSymbol: quote,
        instrument,
      })
      if (instrument) dispatch(closeFuturesPositionOrder(instrument))
    })
  }
}
