import { useDispatch, useSelector } from 'react-redux'
import { useEffectOnce } from '@veltra/common-components/hooks/useEffectOnce'
import { loadWithdrawalMethods } from '@veltra/funding/withdrawals/actions'
import { availableWithdrawalMethodsSelector } from '@veltra/funding/withdrawals/selectors'
import { useRowsOfAsset } from './useRowsOfAsset'

/** The ways in which an asset gets to an account that can be saved, loaded if they aren't there yet. */
export const useOfferedMethods = (assetId: string) => {
  const dispatch = useDispatch()
  useEffectOnce(() => void dispatch(loadWithdrawalMethods(assetId)))
  const methods = useSelector(availableWithdrawalMethodsSelector)[assetId] ?? []
  return useRowsOfAsset(methods, loadWithdrawalMethods(assetId, true))
}
