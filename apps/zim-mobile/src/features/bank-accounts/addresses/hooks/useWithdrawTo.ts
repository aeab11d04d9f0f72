import { useDispatch } from 'react-redux'
import { getCommonAssetName } from '@veltra/api/assetNames'
import type { WithdrawalAddress } from '@veltra/api/operations/fundingRecords'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { FundingMode } from '@veltra/funding/fundingMode'
import { setFundingSDKState } from '@veltra/funding/sdk/useFundingSDKStateSetter'
import { setWithdrawalMethod } from '@veltra/funding/withdrawals/actions'
import { getMethodFromAddress } from '@veltra/funding/withdrawals/orchestration'
import { withdrawalMethodsSelector } from '@veltra/funding/withdrawals/selectors'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'

/** Gives what makes a withdrawal go to a saved address, by a method that gets there. */
export const useWithdrawTo = (assetId: string) => {
  const dispatch = useDispatch()
  const { navigate } = useNavigation()
  const methods = useParameterizedSelector(withdrawalMethodsSelector, { assetName: assetId })

  const chooseMethodOf = (address: WithdrawalAddress) => {
    const method = getMethodFromAddress(address, methods)
    if (method) dispatch(setWithdrawalMethod(assetId, method))
    setFundingSDKState({
      mode: FundingMode.Withdraw,
      asset: getCommonAssetName(assetId),
      network: undefined,
      method: method?.name ?? address.method,
    })
  }
  return {
    chooseMethodOf,
    withdrawTo: (address?: WithdrawalAddress) => {
      if (!address) return
      chooseMethodOf(address)
      navigate(Routes.WithdrawalAmount, { assetId, addressId: address.id })
    },
  }
}
