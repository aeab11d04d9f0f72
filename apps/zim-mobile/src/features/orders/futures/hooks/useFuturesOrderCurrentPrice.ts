import { useSelector } from 'react-redux'
import type { OrderSide } from '@veltra/api/enumerations'
import { NumberValue } from '@veltra/framework/NumberValue'
import { activeFuturesCreateOrderTradeSideSelector } from '@veltra/futures/orderForm/selectors'
import type { Routes } from '@veltra/navigation/Routes'
import { useParams } from '@veltra/navigation/useParams'
import { useBidAsk } from './useBidAsk'

/**
 * What an order trades at right now: who buys pays the ask. 0 while nobody knows. Without an instrument it is the market of
 * the screen, without a side that of the new order.
 */
export const useFuturesOrderCurrentPrice = (instrument?: string, side?: OrderSide) => {
  const params = useParams<Routes.AssetPairDetails>()
  const formSide = useSelector(activeFuturesCreateOrderTradeSideSelector)
  const { bid = 0, ask = 0 } = useBidAsk(instrument || params.instrument)
  return new NumberValue((side ?? formSide) === 'buy' ? ask : bid)
}
