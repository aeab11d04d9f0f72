import { CsrfContextId } from '../CsrfContextId'
import type { EarnAllocationsList, EarnStrategy, YieldSource } from './earnRecords'
import { operationsOf, shape } from './operationsOf'

const operation = operationsOf('earnings')
const { EARNINGS } = CsrfContextId

export const listStrategies = operation('listStrategies', 'GET /earn/strategies', {
  result: shape<{ items?: EarnStrategy[] }>,
  lists: { items: ['id', 'asset'] },
})
export const listStrategiesCacheKeys = listStrategies.cacheKeys
export const listStrategiesNs = operation('listStrategiesNs', 'GET /earn/strategies-ns')
export const getStrategy = operation('getStrategy', 'GET /earn/strategies/{strategy_id}')

export const listAllocations = operation('listAllocations', 'GET /earn/allocations', {
  /** The asset in which values are told. */
  query: shape<{ converted_asset?: string }>,
  result: shape<EarnAllocationsList>,
  lists: { items: ['strategy_id', 'native_asset', 'amount_allocated.total'] },
})
export const listAllocationsCacheKeys = listAllocations.cacheKeys
export const allocateStrategy = operation(
  'allocateStrategy',
  'POST /earn/strategies/{strategy_id}/allocate',
  {
    csrf: EARNINGS,
    payload: shape<{ amount: string }>,
    result: shape<boolean>,
  },
)
export const getAllocateStrategyStatus = operation(
  'getAllocateStrategyStatus',
  'GET /earn/strategies/{strategy_id}/allocate',
  { result: shape<{ pending: boolean }> },
)
export const deallocateStrategy = operation(
  'deallocateStrategy',
  'POST /earn/strategies/{strategy_id}/deallocate',
  { csrf: EARNINGS, payload: shape<{ amount: string }>, result: shape<boolean> },
)
export const getDeallocateStrategyStatus = operation(
  'getDeallocateStrategyStatus',
  'GET /earn/strategies/{strategy_id}/deallocate',
  { result: shape<{ pending: boolean }> },
)

/** From which sources the user's assets earn by themselves. */
export const getAutoAllocateStatus = operation('getAutoAllocateStatus', 'GET /earn/auto/set', {
  result: shape<{ pending: boolean; yield_source?: YieldSource[] }>,
})
export const getAutoAllocateStatusCacheKeys = getAutoAllocateStatus.cacheKeys
export const setAutoAllocate = operation('setAutoAllocate', 'POST /earn/auto/set', {
  csrf: EARNINGS,
  payload: shape<{ yield_source: readonly YieldSource[] }>,
})

export const listLedgers = operation('listLedgers', 'GET /earn/ledgers')
export const listLedgersAgg = operation('listLedgersAgg', 'GET /earn/ledgers-agg')
