import { createAction } from '@veltra/framework/createAction'

export interface RecentTrade {
  buySell: 'buy' | 'sell'
  id: number | string
  price: number | string
  /** Time of day with seconds, as it is shown. */
  time: string
  volume: number | string
}

const ofPair = (base: string, quote: string) => ({ base, quote })

export const subscribe = createAction('API/RECENT_TRADES/SUBSCRIBE', ofPair)
export const unsubscribe = createAction('API/RECENT_TRADES/UNSUBSCRIBE', ofPair)
/** The newest trade comes first. */
export const updateFromWebSockets = createAction(
  'API/RECENT_TRADES/STORE_UPDATES',
  (trades: readonly RecentTrade[], base: string, quote: string) => ({ trades, base, quote }),
)
