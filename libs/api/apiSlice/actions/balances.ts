import { createAction } from '@veltra/framework/createAction'
import { throttleAction } from '@veltra/framework/throttle'

/** What the user holds of an asset, over all wallets that count as the balance. */
export interface BalanceEntry {
  asset: string
  /** A decimal text, negative for a debt. */
  balance: string
  /** Whether the user ever held the asset. */
  has_history: boolean
  spotBalance?: number
  liquidBalance?: number
}

/** By asset code. */
export type Balances = Readonly<Record<string, BalanceEntry>>

const byKind = (fiatBalances: Balances, cryptoBalances: Balances) => ({ fiatBalances, cryptoBalances })

const FETCH_THROTTLE_IN_MS = 1000
const request = createAction('API/BALANCES/FETCH')

export const fetch = Object.assign(() => throttleAction(request(), FETCH_THROTTLE_IN_MS), {
  type: request.type,
})
export const fetchDirect = createAction('POLLER/BALANCES/FETCH_DIRECT')
export const fetchError = createAction('API/BALANCES/FETCH_ERROR', (error: string) => ({ error }))
export const store = createAction('API/BALANCES/STORE_BALANCES', byKind)
/** The assets that are not named keep their balances. */
export const updateBalances = createAction('API/BALANCES/UPDATE_BALANCES', byKind)
export const updateCanadaRALimit = createAction(
  'API/BALANCES/UPDATE_CANADA_RAL_BALANCE',
  (canadaRal: number) => ({ canadaRal }),
)
