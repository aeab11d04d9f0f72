import { useEffect, useRef } from 'react'
import { useDispatch, useSelector } from 'react-redux'
import {
  resetMarginElibilityDeclarationSuccess,
  setMarginElibilityDeclarationError,
  submitMarginEligibilityDeclaration,
} from './actions'
import { marginEligibilityDeclarationSelector } from './selectors'

/** Declares whether the user may trade on margin, by the sentence that they have typed. */
export const useSubmitMarginEligibilityDeclaration = () => {
  const dispatch = useDispatch()
  const { isLoading, success, error } = useSelector(marginEligibilityDeclarationSelector)
  const sent = useRef<string>(undefined)
  const submit = (userInput: string) => {
    sent.current = userInput
    dispatch(submitMarginEligibilityDeclaration(userInput))
  }
  useEffect(
    () => () => {
      dispatch(setMarginElibilityDeclarationError())
      dispatch(resetMarginElibilityDeclarationSuccess())
    },
    [dispatch],
  )
  return {
    submit,
    retry: () => {
      if (sent.current !== undefined) submit(sent.current)
    },
    isLoading,
    success,
    error,
  }
}
