import { useQuery } from '@tanstack/react-query'
import type { i18n } from 'i18next'
import { getTranslatedDepositAddressType } from '../details/getTranslatedDepositAddressType'
import type { FundingSDKMethod } from '../methods/types'
import { findTrouble } from './findTrouble'
import { Status } from './StatusService'

interface NetworkInUse {
  /** The common name: "BTC". */
  assetId: string
  /** There are several methods, so that one network may be in trouble and another not. */
  hasMultipleMethodOptions: boolean
  selectedMethod?: FundingSDKMethod
  i18n: i18n
}

const STALE_TIME = 60_000

/** The trouble of an asset's network, such as "major_outage"; nothing while all is well, or nobody knows. */
export const useFundingNetworkStatus = ({
  assetId,
  hasMultipleMethodOptions,
  selectedMethod,
  i18n,
}: NetworkInUse) => {
  const { data } = useQuery({
    queryKey: ['fundingNetworkStatus'],
    queryFn: () => Status.getComponents(),
    staleTime: STALE_TIME,
    retry: false,
  })
  if (!Array.isArray(data?.components)) return undefined
  const name =
    hasMultipleMethodOptions && selectedMethod
      ? getTranslatedDepositAddressType(i18n, selectedMethod)
      : undefined
  return findTrouble(data.components, { asset: assetId, name })
}
