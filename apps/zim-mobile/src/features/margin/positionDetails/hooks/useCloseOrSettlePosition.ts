import { useDispatch } from 'react-redux'
import { closeFuturesPositionOrder } from '@veltra/futures/orderForm/actions'
import { closePositions } from '@veltra/margin/positions/actions'
import type {} from '@veltra/market-data/routes'
import { navigationService } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { isFuturesPosition, type AnyPosition } from '../position'

/** Leads from a position to the ticket of its market, filled with the order that ends it. The user still has to send it. */
export const useCloseOrSettlePosition = () => {
  const dispatch = useDispatch()
  const { goBack } = useNavigation()
  return (position: AnyPosition, isSettled = false) => {
    const { pair, base, quote } = position
    const instrument = isFuturesPosition(position) ? position.instrument : undefined
    if (!instrument) dispatch(closePositions({ assetPairId: pair }, isSettled))
    goBack()
    // The screen of the position has to be gone before the market opens.
    setTimeout(() => {
      navigationService.navigate(Routes.AssetPairDetails, {
        baseSymbol: base,
        quoteSymbol: quote,
        instrument,
      })
      if (instrument) dispatch(closeFuturesPositionOrder(instrument))
    })
  }
}
