import { getCommonAssetName } from '@veltra/api/assetNames'
import type { WithdrawalMethod } from '@veltra/api/operations/fundingRecords'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { FundingMode } from '../fundingMode'
import { getFundingSDKAssetsMap } from '../methods/methodRecord'
import { useFundingMethodRecords } from './methodQueries'
import { setFundingSDKState } from './useFundingSDKStateSetter'

/**
 * Gives what begins a new address for withdrawals of a coin, with the first thing that the user has to choose.
 */
export const useAddNewWalletAddress = ({ assetId }: { assetId: string }) => {
  const { navigate } = useNavigation()
  const type = FundingMode.Withdraw
  const asset = getCommonAssetName(assetId)
  const { data: methods } = useFundingMethodRecords({ mode: type, asset })

  return () => {
    const known = methods && getFundingSDKAssetsMap(methods).get(asset)
    const [network] = known?.networkNames ?? []
    setFundingSDKState({ mode: type, asset, network: undefined, method: undefined })

    // Its first step finds the method itself.
    if (assetId === 'XBT') return navigate(Routes.AddressInfoInput, { assetId })
    // The list of networks also tells that the methods are still on their way.
    if (!methods || known?.hasManyNetworks) {
      return navigate(Routes.SelectCryptoFundingNetwork, { assetId, type })
    }
    if (known?.hasOneNetworkMultipleMethods) {
      setFundingSDKState({ network })
      return navigate(Routes.SelectCryptoFundingMethod, { assetId, type })
    }
    const [method] = methods
    navigate(Routes.AddressInfoInput, {
      assetId,
      method: method && ({ ...method, asset: assetId } as WithdrawalMethod),
    })
  }
}
