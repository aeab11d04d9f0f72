/*
 * Declares the actions that request and store trade balances. Each names an asset, which becomes
 * the key of the stored balance, so other assets keep theirs.
 */
import { createAction } from '@veltra/framework/createAction'
import type { TradeBalance } from '../../operations/tradingRecords'

const ofAsset = (asset: string) => ({ asset })

export const fetch = createAction('API/TRADE_BALANCES/FETCH', ofAsset)
export const fetchDirect = createAction('POLLER/TRADE_BALANCES/FETCH_TRADE_BALANCES_DIRECT', ofAsset)
export const storeTradeBalance = createAction(
  'API/TRADE_BALANCES/STORE',
  (tradeBalance: TradeBalance, asset: string) => ({ tradeBalance, asset }),
)
