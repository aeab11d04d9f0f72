import { getCommonAssetName } from '@veltra/api/assetNames'
import type { WithdrawalMethod } from '@veltra/api/operations/fundingRecords'
import { FundingMode } from '@veltra/funding/fundingMode'
import { fundingSDKListItemHelpers } from '@veltra/funding/methods/listItemHelpers'
import type { FundingSDKListItem } from '@veltra/funding/methods/types'
import { useFundingSDKStateSetter } from '@veltra/funding/sdk/useFundingSDKStateSetter'
import { useSDKMethodOfScreen } from '@veltra/funding/sdk/useSDKMethodOfScreen'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'

type Choice = Routes.SelectCryptoFundingNetwork | Routes.SelectCryptoFundingMethod

/**
 * What the screen lists methods or networks for, and what a press on one of them does. A network that has several methods
 * is taken with its first.
 */
export const useMethodChoice = () => {
  const { assetId, type } = useParams<Choice>()
  const { navigate } = useNavigation()
  const setState = useFundingSDKStateSetter()
  // Lists follow the choice of the whole app, which has to be the one of this screen.
  useSDKMethodOfScreen({ assetId, mode: type ?? FundingMode.Deposit })

  const choose = (item: FundingSDKListItem) => {
    const method = fundingSDKListItemHelpers.getFirstSDKMethod(item)
    if (method?.asset !== getCommonAssetName(assetId) || method.mode !== type) return
    if (type === FundingMode.Deposit) {
      setState({ network: method.crypto?.networkName, method: method.name })
      navigate(Routes.CryptoDepositInstructions, { assetId })
    } else {
      const record = method.models.method as WithdrawalMethod
      navigate(Routes.AddressInfoInput, { assetId, method: { ...record, asset: assetId } })
    }
  }
  return { assetId, type, choose }
}
