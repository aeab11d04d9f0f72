import { useSelector } from 'react-redux'
import type { WithdrawalAddress } from '@veltra/api/operations/fundingRecords'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { getMethodFromAddress } from '@veltra/funding/withdrawals/orchestration'
import { withdrawalMethodSelector, withdrawalMethodsSelector } from '@veltra/funding/withdrawals/selectors'

/**
 * The method by which the withdrawal gets to its address. Where the address leaves a choice, the user's counts; what was
 * chosen for anything else never does.
 */
export const useWithdrawalMethod = (assetId: string, address?: WithdrawalAddress) => {
  const methods = useParameterizedSelector(withdrawalMethodsSelector, { assetName: assetId })
  const chosen = useSelector(withdrawalMethodSelector)
  if (!address) return undefined
  const isOfAddress = address.method
    ? chosen?.name === address.method
    : address.methods?.includes(chosen?.name ?? '')
  if (!isOfAddress || chosen?.asset !== assetId) return getMethodFromAddress(address, methods)
  // What the exchange says of it now.
  return methods.find(({ name }) => name === chosen.name) ?? chosen
}
