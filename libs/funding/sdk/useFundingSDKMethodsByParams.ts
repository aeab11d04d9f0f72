import { useMemo } from 'react'
import { FundingMode } from '../fundingMode'
import { getFundingSDKMethod, type MethodSurroundings } from '../methods/getFundingSDKMethod'
import { getFundingSDKGroupedListItems } from '../methods/groupedLists'
import type { FundingSDKListItemGroupingMode } from '../methods/kinds'
import { isWithdrawalOrchestrationMethod } from '../methods/methodRecord'
import type { FundingChoice } from '../methods/types'
import { useAccountSettings, useFundingLimits } from './accountQueries'
import { useAssetInfoMap } from './assetInfo'
import { useFundingSDKFeatureFlagTyped } from './flags'
import { useFundingMethodRecords } from './methodQueries'
import { useCMSNetworkWarningsQuery } from './useCMSNetworkWarningsQuery'
import { useWording } from './useWording'

type Place = Pick<FundingChoice, 'mode' | 'asset'>

const useMethodSurroundings = ({ mode, asset }: Place): MethodSurroundings | undefined => {
  const assetInfo = useAssetInfoMap().get(asset ?? '')
  const { data: accountSettings } = useAccountSettings()
  const limits = useFundingLimits({ mode, asset })
  const fundingMethodsConfig = useFundingSDKFeatureFlagTyped('fundingMethodsConfig')
  const { data: cmsNetworkWarnings } = useCMSNetworkWarningsQuery()
  const wording = useWording()
  return useMemo(
    () =>
      mode && {
        mode,
        assetInfo,
        accountSettings,
        limits,
        fundingMethodsConfig,
        cmsNetworkWarnings,
        wording,
      },
    [mode, assetInfo, accountSettings, limits, fundingMethodsConfig, cmsNetworkWarnings, wording],
  )
}

/** All methods of an asset: saved addresses may name any of them. */
export const useAllFundingSDKMethods = ({ mode, asset }: Place) => {
  const { data: records, ...query } = useFundingMethodRecords({ mode: asset ? mode : undefined, asset })
  const surroundings = useMethodSurroundings({ mode, asset })
  const isOrchestrationEnabled = useFundingSDKFeatureFlagTyped('enableWithdrawalOrchestration') === true

  const data = useMemo(() => {
    if (!records || !surroundings) return undefined
    return {
      surroundings,
      sdkMethods: records.map(record => getFundingSDKMethod(record, surroundings)),
      /** The exchange chooses itself how the money gets to the bank. */
      isWithdrawalOrchestration:
        isOrchestrationEnabled &&
        surroundings.mode === FundingMode.Withdraw &&
        surroundings.assetInfo?.isFiat === true &&
        records.some(isWithdrawalOrchestrationMethod),
    }
  }, [records, surroundings, isOrchestrationEnabled])
  return { ...query, data }
}

/**
 * The methods of any asset as the app offers them, whatever the user has chosen. Where the exchange chooses the way to the
 * bank, there is no other.
 */
export const useFundingSDKMethodsByParams = (place: Place) => {
  const { data: all, ...query } = useAllFundingSDKMethods(place)
  const data = useMemo(() => {
    if (!all?.isWithdrawalOrchestration) return all
    const sdkMethods = all.sdkMethods.filter(({ models }) => isWithdrawalOrchestrationMethod(models.method))
    return { ...all, sdkMethods }
  }, [all])
  return { ...query, data }
}

interface GroupedPlace extends Place {
  network?: string
  groupingMode: FundingSDKListItemGroupingMode
}

/** The same in groups, for lists. */
export const useFundingSDKGroupedListItemsByParams = ({ groupingMode, network, ...place }: GroupedPlace) => {
  const { data, ...query } = useFundingSDKMethodsByParams(place)
  const assetInfoMap = useAssetInfoMap()
  const sdkGroupedListItems = useMemo(() => {
    if (!data) return undefined
    const { sdkMethods, surroundings } = data
    const { wording, accountSettings } = surroundings
    const country = accountSettings?.country
    return getFundingSDKGroupedListItems({ sdkMethods, assetInfoMap, network, country, wording })[
      groupingMode
    ]
  }, [data, assetInfoMap, network, groupingMode])
  return { ...query, sdkGroupedListItems }
}
