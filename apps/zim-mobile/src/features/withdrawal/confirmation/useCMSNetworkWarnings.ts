import type { WithdrawalMethod } from '@veltra/api/operations/fundingRecords'
import type { FundingMode } from '@veltra/funding/fundingMode'
import { FUNDING_PLATFORM } from '@veltra/funding/methods/getFundingSDKMethod'
import { filterCMSNetworkWarnings } from '@veltra/funding/methods/presentation'
import { useAccountSettings } from '@veltra/funding/sdk/accountQueries'
import { useCMSNetworkWarningsQuery } from '@veltra/funding/sdk/useCMSNetworkWarningsQuery'

interface Choice {
  mode: FundingMode
  /** By its common name. */
  asset: string
  method: WithdrawalMethod
}

/** What the content service warns of here; no `data` while it doesn't answer. */
export const useCMSNetworkWarnings = ({ mode, asset, method }: Choice) => {
  const { data, isLoading } = useCMSNetworkWarningsQuery()
  const settings = useAccountSettings()
  const situation = { mode, asset, method, country: settings.data?.country, platform: FUNDING_PLATFORM }
  return {
    data: data && filterCMSNetworkWarnings(situation, data),
    isLoading: isLoading || settings.isLoading,
  }
}
