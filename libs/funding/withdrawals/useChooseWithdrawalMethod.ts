import { useDispatch } from 'react-redux'
import { getCommonAssetName } from '@veltra/api/assetNames'
import type { WithdrawalMethod } from '@veltra/api/operations/fundingRecords'
import { FundingMode } from '../fundingMode'
import { setFundingSDKState } from '../sdk/useFundingSDKStateSetter'
import { setWithdrawalMethod } from './actions'

/**
 * Gives what makes withdrawals of an asset, and its new addresses, go by a method, or by none yet. What the funding SDK had
 * chosen for another asset is forgotten.
 */
export const useChooseWithdrawalMethod = (assetId: string) => {
  const dispatch = useDispatch()
  return (method?: WithdrawalMethod, sdkMethod?: string) => {
    dispatch(setWithdrawalMethod(assetId, method))
    setFundingSDKState({
      mode: FundingMode.Withdraw,
      asset: getCommonAssetName(assetId),
      network: undefined,
      method: sdkMethod,
    })
  }
}
