import { createAction } from '@veltra/framework/createAction'

/** The state of the margin account, valued in one asset; decimal texts. */
export interface TradeBalance {
  equity: string
  free_margin: string
  /** Used by open positions. */
  margin: string
  unrealized_cost: string
}

const ofAsset = (asset: string) => ({ asset })

export const fetch = createAction('API/TRADE_BALANCES/FETCH', ofAsset)
export const fetchDirect = createAction('POLLER/TRADE_BALANCES/FETCH_TRADE_BALANCES_DIRECT', ofAsset)
export const storeTradeBalance = createAction(
  'API/TRADE_BALANCES/STORE',
  (tradeBalance: TradeBalance, asset: string) => ({ tradeBalance, asset }),
)
