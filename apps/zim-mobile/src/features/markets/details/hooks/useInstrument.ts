import { useParameterizedSelector } from '@veltra/framework/hooks'
import { futureInstrumentSelector } from '@veltra/market-data/futures'
import { useMarketParams } from './useMarketParams'

/** What is known of the future that the screen shows; nothing for a pair. */
export const useInstrument = () =>
  useParameterizedSelector(futureInstrumentSelector, { symbol: useMarketParams().instrument })
