import { createAction } from '@veltra/framework/createAction'

export const loadTradesHistory = createAction(
  'TRADE_HISTORY/LOAD',
  (query: Readonly<Record<string, string | number | boolean>> = {}) => ({ ...query }),
)
