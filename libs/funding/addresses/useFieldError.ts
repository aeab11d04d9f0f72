import { useDispatch, useSelector } from 'react-redux'
import { setWithdrawalError } from '../withdrawals/actions'
import { withdrawalChangeErrorSelector, withdrawalErrorsSelector } from '../withdrawals/selectors'

/** What the exchange found wrong with a field of the address, until the user changes it. */
export const useFieldError = (field: string) => {
  const dispatch = useDispatch()
  const error = useSelector(withdrawalChangeErrorSelector)
  const errors = useSelector(withdrawalErrorsSelector)
  return {
    fieldError: errors?.find(it => it.field === field),
    clearFieldError: () =>
      void dispatch(
        setWithdrawalError(
          error,
          errors?.filter(it => it.field !== field),
        ),
      ),
  }
}
