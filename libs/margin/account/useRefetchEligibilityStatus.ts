import { useIsFocused } from '@react-navigation/native'
import { useEffect } from 'react'
import { useDispatch, useSelector } from 'react-redux'
import { loadMarginEligibilityDeclaration } from '@veltra/user-account/marginEligibility/actions'
import { marginEligibilityStatusSelector } from '@veltra/user-account/marginEligibility/selectors'

/** Asks how a pending declaration stands whenever the screen gains focus. */
export const useRefetchEligibilityStatus = () => {
  const dispatch = useDispatch()
  const isPending = useSelector(marginEligibilityStatusSelector) === 'PENDING'
  const isFocused = useIsFocused()
  useEffect(() => {
    if (isFocused && isPending) dispatch(loadMarginEligibilityDeclaration())
  }, [dispatch, isFocused, isPending])
}
