import { useIsFocused } from '@react-navigation/native'
import { useEffect } from 'react'
import { useDispatch, useSelector } from 'react-redux'
import { appStateSelector } from '@veltra/app-shared/appShared'
import { loadMarginEligibilityDeclaration } from '@veltra/user-account/marginEligibility/actions'
import { marginEligibilityStatusSelector } from '@veltra/user-account/marginEligibility/selectors'

/**
 * Asks how the user's declaration stands whenever they turn to the screen: they may have changed it on another device, or
 * the exchange may have decided.
 */
export const useRefetchEligibilityStatus = () => {
  const dispatch = useDispatch()
  const isPending = useSelector(marginEligibilityStatusSelector) === 'PENDING'
  const isInUse = useSelector(appStateSelector) === 'active'
  const isSeen = useIsFocused() && isInUse
  useEffect(() => {
    if (isSeen) dispatch(loadMarginEligibilityDeclaration())
  }, [dispatch, isSeen, isPending])
}
