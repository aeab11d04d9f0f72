import { useQuery } from '@tanstack/react-query'
import { useMemo } from 'react'
import { useSelector } from 'react-redux'
import { getInverseCommonAssetName } from '@veltra/api/assetNames'
import { getDepositMethods } from '@veltra/api/operations/deposits'
import { getWithdrawalMethods } from '@veltra/api/operations/withdrawals'
import { queryClient } from '@veltra/api/queryClient'
import { queryOf } from '@veltra/api/queryOf'
import { EMPTY_ARRAY } from '@veltra/app-shared/utils/emptyValues'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import { isOffered, restrictionsSelectors } from '../blacklists'
import { isAnswerOfNone } from '../deposits/methodLists'
import { FundingMode } from '../fundingMode'
import { getFundingSDKAssetsMap, legacyToModernAsset, sortFnForMethods } from '../methods/methodRecord'
import type { FundingMethodRecord } from '../methods/types'
import { useFundingSDKFeatureFlagTyped } from './flags'

/** The list of all assets is long, and says little that changes. */
const ALL_ASSETS_STALE_TIME = 10 * 60_000
const MOST_RETRIES = 3

export interface FundingMethodsParams {
  /** Absent: nothing is asked for. */
  mode?: FundingMode
  /** The common name. */
  asset?: string
  asset_type?: 'crypto' | 'fiat'
}

const useMethodsReply = ({ mode, asset, asset_type }: FundingMethodsParams, isAsked = true) => {
  const isAuthenticated = useSelector(isAuthenticatedSelector)
  const isOrchestrated = useFundingSDKFeatureFlagTyped('enableWithdrawalOrchestration')
  const query = { asset: getInverseCommonAssetName(asset), asset_type }
  const options = {
    staleTime: asset ? 0 : ALL_ASSETS_STALE_TIME,
    retry: (failures: number, error: Error) => failures < MOST_RETRIES && !isAnswerOfNone(error),
  }
  const enabled = isAuthenticated && isAsked

  const deposits = useQuery({
    ...queryOf(getDepositMethods, { query }),
    ...options,
    enabled: enabled && mode === FundingMode.Deposit,
  })
  const withdrawals = useQuery({
    ...queryOf(getWithdrawalMethods, {
      query: { ...query, withdrawal_orchestration: isOrchestrated || undefined },
    }),
    ...options,
    // The switch may arrive after the first list, which serves until the other one is there.
    placeholderData: () => queryClient.getQueryData(queryOf(getWithdrawalMethods, { query }).queryKey),
    enabled: enabled && mode === FundingMode.Withdraw,
  })
  return mode === FundingMode.Withdraw ? withdrawals : deposits
}

const toRecords = (
  replied: readonly FundingMethodRecord[],
  restrictions: Parameters<typeof isOffered>[1],
): readonly FundingMethodRecord[] =>
  replied
    .filter(method => isOffered(method, restrictions))
    .map(method => ({ ...method, asset: legacyToModernAsset(method.asset) }))
    .sort(sortFnForMethods)

/** The methods that the app offers, of one asset or of all, the best first. */
export const useFundingMethodRecords = (params: FundingMethodsParams) => {
  const { mode, asset } = params
  const restrictions = useSelector(restrictionsSelectors[mode ?? FundingMode.Deposit])
  const reply = useMethodsReply(params)
  // Serves until the asset's own list is there, and if that never comes.
  const all = useMethodsReply({ mode }, false)

  // Methods that were there before are gone then.
  const none = isAnswerOfNone(reply.error) ? EMPTY_ARRAY : undefined
  const replied: readonly FundingMethodRecord[] | undefined = none ?? reply.data ?? all.data
  const data = useMemo(() => {
    const records = mode && replied && toRecords(replied, restrictions)
    return asset ? records?.filter(method => method.asset === asset) : records
  }, [replied, mode, asset, restrictions])

  return {
    data,
    isLoading: !data && reply.isLoading,
    // Where nothing is asked for, the reply is that of deposits, which another screen may have asked for in vain.
    isError: mode !== undefined && !data && reply.isError,
    error: reply.error,
    refetch: reply.refetch,
  }
}

/**
 * All assets that can be deposited or withdrawn, by their common names:
 *
 *   const { data, isLoading, isError, refetch } = useFundingSDKAssets({ mode })
 *   data?.sdkAssetsMap.get('BTC')?.hasManyNetworks
 */
export const useFundingSDKAssets = (params: Omit<FundingMethodsParams, 'asset'>) => {
  const { data: records, ...query } = useFundingMethodRecords(params)
  const data = useMemo(() => records && { sdkAssetsMap: getFundingSDKAssetsMap(records) }, [records])
  return { ...query, data }
}

/** Whether there is a way to deposit or withdraw the asset; no `data` until that is known. */
export const useIsAssetHasFundingMethods = ({ mode, asset }: { mode: FundingMode; asset: string }) => {
  const { data, ...query } = useFundingSDKAssets({ mode })
  return { ...query, data: data?.sdkAssetsMap.has(legacyToModernAsset(asset)) }
}

interface AssetInMode {
  /** In either code. */
  asset: string
  mode: FundingMode
}

/** Both are absent while the asset isn't known to have methods. */
export const useCryptoAssetHasMultipleNetworksAndMethods = ({ asset, mode }: AssetInMode) => {
  const known = useFundingSDKAssets({ mode }).data?.sdkAssetsMap.get(legacyToModernAsset(asset))
  return {
    hasManyNetworks: known?.hasManyNetworks,
    hasOneNetworkMultipleMethods: known?.hasOneNetworkMultipleMethods,
  }
}
