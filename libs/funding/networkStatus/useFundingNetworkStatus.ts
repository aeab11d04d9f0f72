import { useQuery } from '@tanstack/react-query'
import type { FundingSDKMethod } from '../methods/types'
import { findTrouble } from './findTrouble'
import { Status } from './StatusService'

interface NetworkInUse {
  /** The common name: "BTC". */
  assetId: string
  selectedMethod?: FundingSDKMethod
  isOnlyNetwork?: boolean
}

const STALE_TIME = 60_000

/** The trouble of the chosen network, such as "major_outage"; nothing while all is well, or nobody knows. */
export const useFundingNetworkStatus = ({ assetId, selectedMethod, isOnlyNetwork }: NetworkInUse) => {
  const { data } = useQuery({
    queryKey: ['fundingNetworkStatus'],
    queryFn: () => Status.getComponents(),
    staleTime: STALE_TIME,
    retry: false,
  })
  if (!Array.isArray(data?.components)) return undefined
  const network = selectedMethod?.crypto?.networkName
  return findTrouble(data.components, { asset: assetId, network, isOnlyNetwork })
}
