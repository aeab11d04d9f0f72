import { useQuery } from '@tanstack/react-query'
import { useMemo } from 'react'
import { getInverseCommonAssetName } from '@veltra/api/assetNames'
import { API_FUNDING_FUNDING_METHOD_IS_STALE, getApiErrorCode } from '@veltra/api/errorCodes'
import type { WithdrawalMethod } from '@veltra/api/operations/fundingRecords'
import { getWithdrawalFee } from '@veltra/api/operations/withdrawals'
import { queryOf } from '@veltra/api/queryOf'
import type { NumberValue } from '@veltra/framework/NumberValue'
import { readWithdrawalFee } from '../methods/fees'
import { useFundingSDKFeatureFlagTyped } from './flags'

interface FeeQuestion {
  /** Of a coin. */
  method?: Pick<WithdrawalMethod, 'asset' | 'name' | 'fee_token'>
  /** Without one nobody is asked. */
  amount?: NumberValue
  feeIncluded: boolean
}

/**
 * The fee of a withdrawal as the exchange counts it. No `data` until it has answered this very question; `isStale` says
 * that it has changed the method since that was loaded.
 */
export const useCalculateWithdrawalFee = ({ method, amount, feeIncluded }: FeeQuestion) => {
  const isPinned = useFundingSDKFeatureFlagTyped('enableFeePinning')
  const { data, isLoading, error } = useQuery({
    ...queryOf(getWithdrawalFee, {
      query: {
        asset: getInverseCommonAssetName(method?.asset ?? ''),
        method_name: method?.name ?? '',
        amount: String(amount ?? ''),
        fee_included: feeIncluded,
        fee_token: isPinned ? method?.fee_token : undefined,
      },
    }),
    enabled: Boolean(method && amount?.gt(0)),
    retry: false,
  })
  const feeToken = method?.fee_token
  return {
    data: useMemo(
      () => data && amount && readWithdrawalFee(data, amount, feeToken),
      [data, amount, feeToken],
    ),
    isLoading,
    isStale: error !== null && getApiErrorCode(error) === API_FUNDING_FUNDING_METHOD_IS_STALE,
  }
}
