import type { Query } from '../address'
import { readSettings } from './account'
import {
  activateDepositRequest,
  createDepositAddress,
  encodeDepositRequest,
  getDepositAddresses,
  getDepositMethods,
  getDepositsLimits,
  getPlaidInstitutionLogos,
  listDepositStatus,
} from './deposits'
import { getAssetInfo } from './markets'
import type { CacheKey } from './Operation'
import {
  createWithdrawalAddress,
  decodeWithdrawalRequest,
  getWithdrawalFee,
  getWithdrawalMethods,
  getWithdrawalsLimits,
  getWithdrawalStatus,
  listWithdrawalAddresses,
} from './withdrawals'

const entry = <Handler extends { cacheKeys: unknown }>(handler: Handler) => ({
  handler,
  cacheKey: handler.cacheKeys as Handler['cacheKeys'],
})

/** The operations that the query cache calls by their id. */
export const vwebHandlers = {
  activateDepositRequest: entry(activateDepositRequest),
  createDepositAddress: entry(createDepositAddress),
  createWithdrawalAddress: entry(createWithdrawalAddress),
  decodeWithdrawalRequest: entry(decodeWithdrawalRequest),
  encodeDepositRequest: entry(encodeDepositRequest),
  getAssetInfo: entry(getAssetInfo),
  getDepositAddresses: entry(getDepositAddresses),
  getDepositMethods: entry(getDepositMethods),
  getDepositsLimits: entry(getDepositsLimits),
  getPlaidInstitutionLogos: entry(getPlaidInstitutionLogos),
  getWithdrawalFee: entry(getWithdrawalFee),
  getWithdrawalMethods: entry(getWithdrawalMethods),
  getWithdrawalStatus: entry(getWithdrawalStatus),
  getWithdrawalsLimits: entry(getWithdrawalsLimits),
  listDepositStatus: entry(listDepositStatus),
  listWithdrawalAddresses: entry(listWithdrawalAddresses),
  readSettings: entry(readSettings),
}

export type VwebHandlerName = keyof typeof vwebHandlers

interface KeyedArguments {
  path?: object | null
  query?: Query | null
  payload?: unknown
}

/** The query-cache key of a call. What is missing counts as empty, so that it makes no second entry. */
export const getVwebHandlerCacheKey = (name: VwebHandlerName, args: KeyedArguments = {}): CacheKey => {
  const cacheKey = vwebHandlers[name].cacheKey as (complete: KeyedArguments) => CacheKey
  return cacheKey({ ...args, path: args.path || {}, query: args.query || {}, payload: args.payload || {} })
}

/** Makes the next read of every call of this operation ask the exchange again. */
export type InvalidateVwebQuery = (name: VwebHandlerName) => unknown

interface InvalidationRules {
  onSuccess?: (invalidate: InvalidateVwebQuery, ...result: unknown[]) => void
  onError?: (invalidate: InvalidateVwebQuery, ...result: unknown[]) => void
  onSettled?: (invalidate: InvalidateVwebQuery, ...result: unknown[]) => void
}

/** Which reads are out of date once a change has been made. */
export const IAPI_MAP_MUTATION_TO_QUERIES_SHOULD_BE_INVALIDATED: Partial<
  Record<VwebHandlerName, InvalidationRules>
> = {
  activateDepositRequest: {
    onSuccess: invalidate => {
      invalidate('getDepositMethods')
      invalidate('getWithdrawalMethods')
      invalidate('getDepositAddresses')
    },
  },
  createDepositAddress: {
    onSuccess: invalidate => {
      invalidate('getDepositAddresses')
      // They tell how many more addresses the user may have.
      invalidate('getDepositMethods')
    },
  },
  createWithdrawalAddress: { onSuccess: invalidate => invalidate('listWithdrawalAddresses') },
}
