import { useDispatch, useSelector } from 'react-redux'
import { clearError, type CreateAccountError } from '@veltra/onboarding/state/accountActions'
import { createAccountErrorSelector } from '@veltra/onboarding/state/accountSelectors'

/** What the exchange has refused of a field, until the user changes it. */
export const useFieldError = (field: CreateAccountError['field']) => {
  const dispatch = useDispatch()
  const error = useSelector(createAccountErrorSelector)
  const own = error?.field === field ? error : undefined
  return {
    message: own?.message,
    alternativeUsernames: own?.alternativeUsernames ?? [],
    clearedBy: (onChange: (text: string) => void) => (text: string) => {
      if (own) dispatch(clearError())
      onChange(text)
    },
  }
}
