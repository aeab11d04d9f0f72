import { useEffect } from 'react'
import { useDispatch, useSelector } from 'react-redux'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { loadingActionSelector } from '@veltra/framework/loading'
import { loadAssetDepositMethods } from '@veltra/funding/deposits/actions'
import { plaidEUAssetIdSelector, plaidEULimitsSelector } from '@veltra/funding/plaidEU/selectors'

/** How much one payment from a bank may come to. The store may hold the limits of another currency; then they are asked for. */
export const usePaymentLimits = (assetId: string) => {
  const dispatch = useDispatch()
  const isKnown = useSelector(plaidEUAssetIdSelector) === assetId
  useEffect(() => {
    if (!isKnown) dispatch(loadAssetDepositMethods(assetId, true))
  }, [dispatch, isKnown, assetId])
  const { minimum, maximum } = useSelector(plaidEULimitsSelector)
  return {
    minimum: isKnown ? minimum : undefined,
    maximum: isKnown ? maximum : undefined,
    isLoading: useParameterizedSelector(loadingActionSelector, loadAssetDepositMethods.type) && !isKnown,
  }
}
