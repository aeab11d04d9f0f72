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
  /** Only deposits can be asked for one by one. */
  tx_ids?: readonly string[]
}

interface Options {
  enabled?: boolean
  refetchInterval?: number
}

/** Where the latest deposits or withdrawals stand. */
export const useFundingSDKStatuses = (
  { mode, asset, tx_ids }: Transfers,
  { enabled = true, refetchInterval }: Options = {},
) => {
  const query = { asset: getInverseCommonAssetName(asset) }
  const isDeposit = mode === FundingMode.Deposit
  const deposits = useQuery({
    ...queryOf(listDepositStatus, { query: { ...query, tx_ids } }),
    enabled: enabled && isDeposit,
    refetchInterval,
  })
  const withdrawals = useQuery({
    ...queryOf(getWithdrawalStatus, { query }),
    enabled: enabled && !isDeposit,
    refetchInterval,
  })
  const data = useMemo(
    () => (isDeposit ? deposits.data?.map(readDepositStatus) : withdrawals.data?.map(readWithdrawalStatus)),
    [isDeposit, deposits.data, withdrawals.data],
  )
  const { isLoading, isError, error, refetch } = isDeposit ? deposits : withdrawals
  return { data, isLoading, isError, error, refetch }
}
