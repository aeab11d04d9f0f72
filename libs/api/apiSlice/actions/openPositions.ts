import { createAction } from '@veltra/framework/createAction'
import type { PositionRecord } from '../../operations/tradingRecords'

/** By position id, or by market where a position sums up several. */
export type Positions = Readonly<Record<string, PositionRecord>>

export const fetch = createAction('API/OPEN_POSITIONS/FETCH')
export const fetchDirect = createAction('POLLER/OPEN_POSITIONS/FETCH_DIRECT')
export const storeOpenPositions = createAction(
  'API/OPEN_POSITIONS/STORE',
  (positions: Positions, groupedPositions: Positions) => ({ positions, groupedPositions }),
)
