// Part of the package's interface; the app's own screens don't call it.

import { useQuery } from '@tanstack/react-query'
import { useMemo } from 'react'
import { getInverseCommonAssetName } from '@veltra/api/assetNames'
import { listDepositStatus } from '@veltra/api/operations/deposits'
import { getWithdrawalStatus } from '@veltra/api/operations/withdrawals'
import { queryOf } from '@veltra/api/queryOf'
import { FundingMode } from '../fundingMode'
import { readDepositStatus, readWithdrawalStatus } from '../methods/transactionStatus'

interface Transfers {
  mode: FundingMode
  /** All assets without one. */
  asset?: string
  /** The exchange picks out deposits by them; of withdrawals it sends all. */
  tx_ids?: readonly string[]
}

export interface StatusOptions {
  enabled?: boolean
  /** In milliseconds, as is how long an answer is kept once nobody reads it. */
  refetchInterval?: number
  cacheTime?: number
}

/** Where the latest deposits or withdrawals stand. */
export const useFundingSDKStatuses = (
  { mode, asset, tx_ids }: Transfers,
  { enabled = true, refetchInterval, cacheTime: gcTime }: StatusOptions = {},
) => {
  const query = { asset: getInverseCommonAssetName(asset) }
  const isDeposit = mode === FundingMode.Deposit
  const deposits = useQuery({
    ...queryOf(listDepositStatus, { query: { ...query, tx_ids } }),
    enabled: enabled && isDeposit,
    refetchInterval,
    gcTime,
  })
  const withdrawals = useQuery({
    ...queryOf(getWithdrawalStatus, { query }),
    enabled: enabled && !isDeposit,
    refetchInterval,
    gcTime,
  })
  const wantedIds = tx_ids?.join()
  const data = useMemo(() => {
    if (isDeposit) return deposits.data?.map(readDepositStatus)
    const ids = wantedIds?.split(',')
    return withdrawals.data
      ?.map(readWithdrawalStatus)
      .filter(({ transactionId }) => !ids || (!!transactionId && ids.includes(transactionId)))
  }, [isDeposit, deposits.data, withdrawals.data, wantedIds])
  const { isLoading, isError, error, refetch } = isDeposit ? deposits : withdrawals
  return { data, isLoading, isError, error, refetch }
}
