import { useParameterizedSelector } from '@veltra/framework/hooks'
import {
  hasLeveragePreferenceByInstrument,
  leverageOfMarketSelector,
} from '@veltra/futures/orderForm/selectors'

interface LeverageSource {
  /** The symbol of a future. */
  instrument?: string
  /** That of the order or position itself. */
  leverage?: string | number | null
}

/** With how much leverage an order or a position trades, and whether its margin is its own. */
export const useTradeItemLeverageInfo = ({ instrument, leverage }: LeverageSource) => {
  const isIsolated = useParameterizedSelector(hasLeveragePreferenceByInstrument, { instrument })
  const ofMarket = useParameterizedSelector(leverageOfMarketSelector, { instrument })
  return { isIsolated, displayLeverage: instrument ? ofMarket : leverage }
}
