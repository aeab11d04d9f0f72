import { useIsFocused } from '@react-navigation/native'
import { useEffect } from 'react'
import { useDispatch, useSelector } from 'react-redux'
import { loadMarginEligibilityDeclaration } from '@veltra/user-account/marginEligibility/actions'
import {
  isDeclarationKnownSelector,
  marginEligibilityStatusSelector,
} from '@veltra/user-account/marginEligibility/selectors'

/** Asks how a declaration stands whenever the screen gains focus while it is pending, or not known after a failure. */
export const useRefetchEligibilityStatus = () => {
  const dispatch = useDispatch()
  const isPending = useSelector(marginEligibilityStatusSelector) === 'PENDING'
  const isKnown = useSelector(isDeclarationKnownSelector)
  const isFocused = useIsFocused()
  useEffect(() => {
    if (isFocused && (isPending || !isKnown)) dispatch(loadMarginEligibilityDeclaration())
  }, [dispatch, isFocused, isPending, isKnown])
}
