import { createAction } from '@veltra/framework/createAction'

/** The first tickers are there, so prices and values can be shown. */
export const signalTickersInitialized = createAction('API/TICKERS/SIGNAL_TICKERS_INITIALIZED')
export const subscribeToMarketIndex = createAction(
  'TICKERS/SUBSCRIBE_TO_MARKET_INDEX',
  (base: string, quote: string) => ({ base, quote }),
)
export const unsubscribeToMarketIndex = createAction('TICKERS/UNSUBSCRIBE_TO_MARKET_INDEX')
