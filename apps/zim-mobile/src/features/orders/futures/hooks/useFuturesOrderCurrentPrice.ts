import { useRoute } from '@react-navigation/native'
import { useSelector } from 'react-redux'
import type { OrderSide } from '@veltra/api/enumerations'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { NumberValue } from '@veltra/framework/NumberValue'
import { activeFuturesCreateOrderTradeSideSelector } from '@veltra/futures/orderForm/selectors'
import { futureInstrumentSelector } from '@veltra/market-data/futures'
import { useTicker } from '@veltra/market-data/tickers/hooks'
import type { MarketRouteParams } from '../types'

const FIELDS = ['bid', 'ask'] as const

/**
 * What an order trades at right now: who buys pays the ask. 0 while nobody knows. Without an instrument it is the market of
 * the screen, without a side that of the new order.
 */
export const useFuturesOrderCurrentPrice = (instrument?: string, side?: OrderSide) => {
  const params = (useRoute().params ?? {}) as Partial<MarketRouteParams>
  const formSide = useSelector(activeFuturesCreateOrderTradeSideSelector)
  const record = useParameterizedSelector(futureInstrumentSelector, { symbol: instrument })
  const [base = '', quote = ''] = instrument
    ? (record?.pair.split('/') ?? [])
    : [params.baseSymbol, params.quoteSymbol]
  const ticker = useTicker(base, quote, {
    instrument: instrument || params.instrument,
    subscribeTo: FIELDS,
  })
  return new NumberValue((side ?? formSide) === 'buy' ? (ticker?.ask ?? 0) : (ticker?.bid ?? 0))
}
