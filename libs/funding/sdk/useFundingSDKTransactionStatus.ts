// Part of the package's interface; the app's own screens don't call it.

import type { FundingMode } from '../fundingMode'
import { useFundingSDKStatuses, type StatusOptions } from './useFundingSDKStatuses'

/** The ids of transactions are at least as long; shorter ones name something else. */
const SHORTEST_ID = 29
const REFRESHED_EVERY = 30_000

interface Transaction {
  txId?: string
  mode: FundingMode
  enabled: boolean
}

/** Follows a single deposit or withdrawal. */
export const useFundingSDKTransactionStatus = (
  { txId = '', mode, enabled }: Transaction,
  options: StatusOptions = {},
) => {
  const isEnabled = enabled && txId.length >= SHORTEST_ID
  const defaults = { enabled: isEnabled, refetchInterval: REFRESHED_EVERY, cacheTime: REFRESHED_EVERY }
  const statuses = useFundingSDKStatuses({ tx_ids: [txId], mode }, { ...defaults, ...options })
  return { ...statuses, isEnabled }
}
