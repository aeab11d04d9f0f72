import { useSelector } from 'react-redux'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { SelectCryptoFundingNetworkView } from '@veltra/funding/components/SelectCryptoFundingNetworkView'
import { FundingMode } from '@veltra/funding/fundingMode'
import { FundingFlowKey } from '@veltra/funding/methods/kinds'
import { fundingSDKListItemHelpers } from '@veltra/funding/methods/listItemHelpers'
import type { FundingSDKListItem } from '@veltra/funding/methods/types'
import { useFundingSDKStateSetter } from '@veltra/funding/sdk/useFundingSDKStateSetter'
import { useSDKMethodOfScreen } from '@veltra/funding/sdk/useSDKMethodOfScreen'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { accountProfileTierSelector } from '@veltra/user-account/selectors'

const assetId = 'XBT'
const LEAST_TIER_FOR_LIGHTNING = 3

/** Asks whether bitcoins come over their own chain or over Lightning. */
export const SelectDepositBitcoinProtocol = () => {
  const { navigate } = useNavigation()
  const setState = useFundingSDKStateSetter()
  const tier = useSelector(accountProfileTierSelector)
  // The list follows the choice of the whole app, which has to be the one of this screen.
  useSDKMethodOfScreen({ assetId, mode: FundingMode.Deposit })

  const choose = (item: FundingSDKListItem) => {
    const method = fundingSDKListItemHelpers.getFirstSDKMethod(item)
    if (!method) return
    setState({ method: method.name })
    trackEvent('Deposit Method: Selected', { assetId, method: item.itemTitle })
    const isLightning = method.flowKey === FundingFlowKey.BitcoinLightningDeposit
    if (isLightning && Number(tier) < LEAST_TIER_FOR_LIGHTNING) {
      trackEvent('Verification gates - Lightning Network Pressed')
      return navigate(Routes.BitcoinLightningVerificationGatesPanel)
    }
    navigate(Routes.CryptoDepositInstructions, { assetId })
  }
  return <SelectCryptoFundingNetworkView assetId={assetId} mode={FundingMode.Deposit} onPress={choose} />
}
