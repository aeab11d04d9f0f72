import { useDispatch } from 'react-redux'
import type { WithdrawalMethod } from '@veltra/api/operations/fundingRecords'
import { clearNewWithdrawalAddressInfo } from '../withdrawals/actions'
import { useChooseWithdrawalMethod } from '../withdrawals/useChooseWithdrawalMethod'

/**
 * Gives what precedes the change of a saved address. Details that were typed for another one would otherwise be sent with
 * it, and lead the money there.
 */
export const useBeginAddressEdit = (assetId: string) => {
  const dispatch = useDispatch()
  const choose = useChooseWithdrawalMethod(assetId)
  return (method?: WithdrawalMethod) => {
    dispatch(clearNewWithdrawalAddressInfo())
    choose(method)
  }
}
