import { operationsOf, shape } from './operationsOf'
import type { PositionRecord } from './tradingRecords'

const operation = operationsOf('positions')

export const getOpenPositions = operation('getOpenPositions', 'GET /positions', {
  query: shape<{ profit_loss?: boolean; consolidation?: 'market'; preferred_asset_name?: 'new' }>,
  result: shape<PositionRecord[]>,
  lists: { '': ['pair', 'type', 'volume_open'] },
})
