import { getInverseCommonAssetName } from '@veltra/api/assetNames'
import type { RootState } from '@veltra/framework/state'
import { futuresCreateOrderActiveInstrumentSelector } from '@veltra/futures/orderForm/selectors'
import { hasFuturesAccountSelector } from '@veltra/futures/slice/access'
import { DEFAULT_QUOTE_CURRENCY } from '@veltra/market-data/constants'
import { futureInstrumentSelector } from '@veltra/market-data/futures'
import {
  baseAndQuoteFromAssetAndAppCurrencyOrFallbackSelector,
  GetViewableAssetPairs,
} from '@veltra/market-data/pairs/viewablePairs'
import { ftueStepSelector } from './firstSteps/ftue'
import { userHasNotTradedSelector } from './firstSteps/milestones'
import { isStarterTierSelector } from '@veltra/onboarding/state/tierSelectors'
import { AvailableSpotBalanceSelector } from '@veltra/portfolio/balances/selectors'
import { tradeSavedBaseAndQuoteSelector } from './form/market'
import { shouldOpenTradeFTUEPanel } from './shouldOpenTradeFTUEPanel'

const BITCOIN = 'XBT'

/** Where the user can buy what they looked at with what they have, if possible there or in their own currency. */
const getFirstMarket = (state: RootState, { base = BITCOIN, quote }: { base?: string; quote?: string }) => {
  const preferred = baseAndQuoteFromAssetAndAppCurrencyOrFallbackSelector(state, { assetId: base })
  const payable = Object.values(GetViewableAssetPairs(state))
    .filter(({ base_asset, quote_asset, min_cost }) => {
      const available = AvailableSpotBalanceSelector(state, { assetName: quote_asset }) ?? 0
      return base_asset === base && available > 0 && available >= Number(min_cost ?? 0)
    })
    .map(({ quote_asset }) => quote_asset)
  const usual = quote ?? preferred?.quote ?? DEFAULT_QUOTE_CURRENCY
  const best = [usual, preferred?.quote, ...payable].find(it => it && payable.includes(it))
  return { baseSymbol: base, quoteSymbol: best ?? usual }
}

/** Where the user traded last, and whether to ask for an order form there. */
export const getLastTradedMarket = (state: RootState) => {
  const symbol = futuresCreateOrderActiveInstrumentSelector(state) ?? undefined
  const instrument = futureInstrumentSelector(state, { symbol })
  if (instrument) {
    const [base = '', quote = ''] = instrument.pair.split('/')
    return {
      asksForForm: hasFuturesAccountSelector(state) === true,
      market: {
        baseSymbol: getInverseCommonAssetName(base),
        quoteSymbol: getInverseCommonAssetName(quote),
        instrument: symbol,
      },
    }
  }
  const isOpened = !!state.spotCreateOrder.assetPairId
  const { base, quote } = isOpened ? tradeSavedBaseAndQuoteSelector(state) : {}
  return {
    asksForForm: !shouldOpenTradeFTUEPanel(ftueStepSelector(state), isStarterTierSelector(state)),
    market:
      base && quote && userHasNotTradedSelector(state) !== true
        ? { baseSymbol: base, quoteSymbol: quote }
        : getFirstMarket(state, { base, quote }),
  }
}
