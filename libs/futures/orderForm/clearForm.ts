import type { RootState } from '@veltra/framework/state'
import { persistOrderFormDetailsSelector } from '@veltra/order-form/draft/selectors'
import { leaveFuturesClosingForm, resetFuturesOrderForm } from './actions'
import type { FuturesOrderForm } from './state'

/** Makes room for the next order. What the user has entered since belongs to that one. */
export const clearForm = (
  instrument: string,
  isSent: (form: FuturesOrderForm) => boolean,
  state: RootState,
) => {
  const { orderForms, closingForm, activeInstrument, focusedControl } = state.futuresCreateOrder
  const isInField = activeInstrument === instrument && focusedControl !== null
  const closing = closingForm?.instrument === instrument ? closingForm.form : undefined
  if (closing && isSent(closing)) return isInField ? [] : [leaveFuturesClosingForm(instrument)]
  const draft = orderForms[instrument]
  // Who is in a field works on what lies in front of the draft.
  const isUntouched = !!draft && isSent(draft) && (!isInField || !!closing)
  // The button under the finger doesn't turn from "Sell" to "Buy".
  return isUntouched && !persistOrderFormDetailsSelector(state)
    ? [resetFuturesOrderForm(instrument, draft.side)]
    : []
}
