import { createAction } from '@veltra/framework/createAction'

/** The first tickers are there, so prices and values can be shown. */
export const signalTickersInitialized = createAction('API/TICKERS/SIGNAL_TICKERS_INITIALIZED')
export const subscribeToMarketIndex = createAction(
  'TICKERS/SUBSCRIBE_TO_MARKET_INDEX',
  (base: string, quote: string) => ({ base, quote }),
)
export const unsubscribeToMarketIndex = createAction('TICKERS/UNSUBSCRIBE_TO_MARKET_INDEX')

/** How the app writes a quote asset before an amount. */
export const BaseCurrencySymbols: Readonly<Record<string, string>> = {
  USD: '$',
  CAD: 'C$',
  GBP: '£',
  EUR: '€',
  JPY: '¥',
  ETH: 'ETH',
  XBT: 'BTC',
  CHF: '₣',
  AUD: 'A$',
  USDT: '₮',
  DAI: '◈',
  USDC: '$',
}
