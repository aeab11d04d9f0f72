import { marginReducer } from './account/reducer'
import { positionsHistoryReducer } from './history/reducer'
import { positionsReducer } from './positions/reducer'

export const marginSlices = {
  margin: marginReducer,
  positions: positionsReducer,
  positionsHistory: positionsHistoryReducer,
}
