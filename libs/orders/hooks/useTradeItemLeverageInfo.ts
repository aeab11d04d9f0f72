import { useParameterizedSelector } from '@veltra/framework/hooks'
import { getLeveragePreferenceByInstrument } from '@veltra/futures/orderForm/selectors'
import { futureInstrumentSelector } from '@veltra/market-data/futures'

interface LeverageSource {
  /** The symbol of a future. */
  instrument?: string
  /** That of the order or position itself. */
  leverage?: string | number | null
}

/** With how much leverage an order or a position trades, and whether its margin is its own. */
export const useTradeItemLeverageInfo = ({ instrument, leverage }: LeverageSource) => {
  const preference = useParameterizedSelector(getLeveragePreferenceByInstrument, { instrument })
  const market = useParameterizedSelector(futureInstrumentSelector, { symbol: instrument })
  return {
    isIsolated: preference !== undefined,
    displayLeverage: instrument ? (preference ?? market?.maxLeverage) : leverage,
  }
}
