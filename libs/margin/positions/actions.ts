import type { ApiFailure } from '@veltra/api/errorCodes/parseApiError'
import { createAction } from '@veltra/framework/createAction'
import type { OpenPositions } from '@veltra/market-data/openPositions'

/** The tab of the margin overview or of the futures overview. */
export type PositionsSummaryTab = '1' | '2'

// Those of a market summed up

export const fetchBundledPositions = createAction('OPEN_POSITIONS/FETCH_BUNDLED')
export const pollBundledPositions = createAction('OPEN_POSITIONS/POLL_BUNDLED')
export const storeBundledPositions = createAction(
  'OPEN_POSITIONS/STORE_BUNDLED',
  (bundledPositions: OpenPositions) => ({ bundledPositions }),
)

// One by one

export const fetchOpenPositions = createAction('OPEN_POSITIONS/FETCH')
export const pollOpenPositions = createAction('OPEN_POSITIONS/POLL')
export const storeOpenPositions = createAction('OPEN_POSITIONS/STORE', (positions: OpenPositions) => ({
  positions,
}))

export const setSelectedPositionsSummaryTab = createAction(
  'OPEN_POSITIONS/SUMMARY_TAB',
  (tabId: PositionsSummaryTab) => ({ tabId }),
)
export const positionsSetError = createAction(
  'OPEN_POSITIONS/SET_ERROR',
  (action: string, error: ApiFailure | null) => ({ action, error }),
)
export const positionsClearErrors = createAction('OPEN_POSITIONS/CLEAR_ERRORS')

interface ClosedPosition {
  /** All positions of a market … */
  assetPairId?: string
  /** … or a single one. */
  positionId?: string
}

/** Opens the ticket with an order that closes the position, or with `settle` pays it off. Nothing is sent yet. */
export const closePositions = createAction(
  'OPEN_POSITIONS/CLOSE_POSITIONS',
  ({ assetPairId, positionId }: ClosedPosition, settle?: boolean) => ({ assetPairId, positionId, settle }),
)
