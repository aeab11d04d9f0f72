import { omit } from 'es-toolkit/object'
import type { Store } from 'redux'
import type { RootState } from '@veltra/framework/state'
import { setOrderFormErrors } from '@veltra/order-form/draft/actions'
import { orderFormErrorsSelector } from '@veltra/order-form/draft/selectors'

/** Amount and total follow one another, so what was wrong with either says nothing of the new order. */
export const forgetSizeErrors = ({ dispatch, getState }: Pick<Store<RootState>, 'dispatch' | 'getState'>) => {
  const errors = orderFormErrorsSelector(getState())
  if (errors.amount || errors.total) dispatch(setOrderFormErrors(omit(errors, ['amount', 'total'])))
}
