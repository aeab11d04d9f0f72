import { createAction } from '@veltra/framework/createAction'

/** Which data must be fetched again the next time a screen shows it. */
export interface RefreshMarks {
  readonly openOrders: boolean
  readonly openPositions: boolean
  readonly closedPositions: boolean
  readonly tradesHistory: boolean
  readonly balances: boolean
  readonly tradeBalances: boolean
  readonly tradeVolume: boolean
}

export const markAllRequiringUpdate = createAction('API/REFRESH/MARK_ALL_REQUIRING_UPDATE')
/** The marks that are not named stay as they are. */
export const markRequiringUpdate = createAction(
  'API/REFRESH/MARK_REQUIRING_UPDATE',
  (dataTypes: Partial<RefreshMarks>) => ({ dataTypes }),
)
