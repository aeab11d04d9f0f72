import { futuresCreateOrderReducer } from './orderForm/reducer'
import { futuresEditOrderReducer } from './editOrder/reducer'
import { futuresHistoryReducer } from './history/reducer'
import { futuresReducer } from './slice/reducer'

/** What the feature adds to the state tree. */
export const futuresSlices = {
  futures: futuresReducer,
  futuresCreateOrder: futuresCreateOrderReducer,
  futuresEditOrder: futuresEditOrderReducer,
  futuresHistory: futuresHistoryReducer,
}
