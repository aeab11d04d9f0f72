import { getCommonAssetName } from '@veltra/api/assetNames'
import type { WithdrawalMethod } from '@veltra/api/operations/fundingRecords'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { FundingMode } from '../fundingMode'
import { getFundingSDKAssetsMap } from '../methods/methodRecord'
import { METHOD_NAMES } from '../methods/names'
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
    const isBitcoin = assetId === 'XBT'
    setFundingSDKState({ mode: type, asset, network: undefined, method: undefined })

    // The list of networks also tells that the methods are still on their way.
    if (!methods || (known?.hasManyNetworks && !isBitcoin)) {
      return navigate(Routes.SelectCryptoFundingNetwork, { assetId, type })
    }
    if (known?.hasOneNetworkMultipleMethods && !isBitcoin) {
      setFundingSDKState({ network })
      return navigate(Routes.SelectCryptoFundingMethod, { assetId, type })
    }
    const method = isBitcoin ? methods.find(({ name }) => name === METHOD_NAMES.BITCOIN) : methods[0]
    navigate(Routes.AddressInfoInput, {
      assetId,
      method: method && ({ ...method, asset: assetId } as WithdrawalMethod),
    })
  }
}
