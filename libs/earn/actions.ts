import type { ApiFailure } from '@veltra/api/errorCodes/parseApiError'
import type { EarnAllocationsList, EarnStrategy } from '@veltra/api/operations/earnRecords'
import { createAction } from '@veltra/framework/createAction'

/** A failed request, or a text of this package's own. */
export type EarnError = ApiFailure | string

export const earnListStrategies = createAction('EARN/LIST_STRATEGIES')
export const earnSetListStrategies = createAction(
  'EARN/SET_LIST_STRATEGIES',
  (items: readonly EarnStrategy[]) => ({ items }),
)
export const earnListAllocations = createAction('EARN/LOAD_ALLOCATIONS')
export const earnSetAllocations = createAction(
  'EARN/SET_ALLOCATIONS',
  (earnAllocations: EarnAllocationsList) => ({ earnAllocations }),
)

/** Errors are kept by the type of the action whose request has failed; null clears one. */
export const earnSetError = createAction('EARN/SET_ERROR', (action: string, error: EarnError | null) => ({
  action,
  error,
}))
export const earnClearErrors = createAction('EARN/CLEAR_ERRORS')

// Into a strategy and out of it. The exchange accepts a request at once, and then works on it for a while.

/** A decimal text. */
interface Amount {
  amount: string
}

export const earnAllocateStrategy = createAction(
  'EARN/ALLOCATE_STRATEGY',
  (strategyId: string, data: Amount) => ({ strategyId, data }),
)
export const earnSetAllocateStrategyResult = createAction(
  'EARN/SET_ALLOCATE_STRATEGY_RESULT',
  (result?: boolean) => ({ result }),
)
export const earnPollAllocateStrategyStatus = createAction(
  'EARN/POLL_ALLOCATE_STRATEGY_STATUS',
  (strategyId: string) => ({ strategyId }),
)
export const earnSetAllocateStrategyStatusPending = createAction(
  'EARN/SET_ALLOCATE_STRATEGY_STATUS_PENDING',
  (pending?: boolean) => ({ pending }),
)

export const earnDeallocateStrategy = createAction(
  'EARN/DEALLOCATE_STRATEGY',
  (strategyId: string, data: Amount) => ({ strategyId, data }),
)
export const earnSetDeallocateStrategyResult = createAction(
  'EARN/SET_DEALLOCATE_STRATEGY_RESULT',
  (result?: boolean) => ({ result }),
)
export const earnPollDeallocateStrategyStatus = createAction(
  'EARN/POLL_DEALLOCATE_STRATEGY_STATUS',
  (strategyId: string) => ({ strategyId }),
)
export const earnSetDeallocateStrategyStatusPending = createAction(
  'EARN/SET_DEALLOCATE_STRATEGY_STATUS_PENDING',
  (pending?: boolean) => ({ pending }),
)
