import { getInverseCommonAssetName } from '@veltra/api/assetNames'
import type { RootState } from '@veltra/framework/state'
import { futuresCreateOrderActiveInstrumentSelector } from '@veltra/futures/orderForm/selectors'
import { hasFuturesAccountSelector } from '@veltra/futures/slice/access'
import { DEFAULT_QUOTE_CURRENCY } from '@veltra/market-data/constants'
import { futureInstrumentSelector } from '@veltra/market-data/futures'
import { ftueStepSelector } from './firstSteps/ftue'
import { isStarterTierSelector } from '@veltra/onboarding/state/tierSelectors'
import { tradeSavedBaseAndQuoteSelector } from './form/market'
import { shouldOpenTradeFTUEPanel } from './shouldOpenTradeFTUEPanel'

/** Where the user traded last, and whether an order form may open there. */
export const getLastTradedMarket = (state: RootState) => {
  const symbol = futuresCreateOrderActiveInstrumentSelector(state) ?? undefined
  const instrument = futureInstrumentSelector(state, { symbol })
  if (instrument) {
    const [base = '', quote = ''] = instrument.pair.split('/')
    return {
      mayTrade: hasFuturesAccountSelector(state) === true,
      market: {
        baseSymbol: getInverseCommonAssetName(base),
        quoteSymbol: getInverseCommonAssetName(quote),
        instrument: symbol,
      },
    }
  }
  const { base, quote } = tradeSavedBaseAndQuoteSelector(state)
  return {
    mayTrade: !shouldOpenTradeFTUEPanel(ftueStepSelector(state), isStarterTierSelector(state)),
    market: { baseSymbol: base || 'XBT', quoteSymbol: quote || DEFAULT_QUOTE_CURRENCY },
  }
}
