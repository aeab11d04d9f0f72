import { useDispatch } from 'react-redux'
import type { WithdrawalAddress } from '@veltra/api/operations/fundingRecords'
import { useParameterizedSelector } from '@veltra/framework/hooks'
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

  const chooseMethodOf = (address: WithdrawalAddress) =>
    void dispatch(setWithdrawalMethod(assetId, getMethodFromAddress(address, methods)))
  return {
    chooseMethodOf,
    withdrawTo: (address?: WithdrawalAddress) => {
      if (!address) return
      chooseMethodOf(address)
      navigate(Routes.WithdrawalAmount, { assetId, addressId: address.id })
    },
  }
}
