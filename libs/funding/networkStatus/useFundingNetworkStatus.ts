import type { i18n } from 'i18next'
import { toCome } from '@veltra/framework/toCome'
import type { FundingSDKMethod } from '../methods/types'

interface NetworkInUse {
  /** The common name: "BTC". */
  assetId: string
  /** There are several methods, so that one network may be in trouble and another not. */
  hasMultipleMethodOptions: boolean
  selectedMethod?: FundingSDKMethod
  i18n: i18n
}

/** The trouble of an asset's network, such as "major_outage"; nothing while all is well. */
export const useFundingNetworkStatus: (network: NetworkInUse) => string | undefined = toCome(
  'Trouble of networks',
  () => undefined,
)
