import type { Action } from '@veltra/framework/createAction'
import type { RootState } from '@veltra/framework/state'
import { leaveSideForm, resetOrderForm, setDisplayVolume } from '@veltra/order-form/draft/actions'
import { isSameForm, type ReviewedOrder } from '@veltra/order-form/draft/ReviewedOrder'
import { persistOrderFormDetailsSelector } from '@veltra/order-form/draft/selectors'
import { findSideForm } from '@veltra/order-form/draft/sideForms'

/** Makes room for the next order. What the user has typed since belongs to that one. */
export const clearForm = (
  { pair, form }: Pick<ReviewedOrder, 'pair' | 'form'>,
  state: RootState,
): readonly Action[] => {
  const { orderForms, formInUse } = state.spotCreateOrder
  const side = findSideForm(state.spotCreateOrder, pair)
  const isInUse = formInUse === pair
  if (side?.purpose === 'closing' && isSameForm(form, side.form)) {
    return isInUse ? [] : [leaveSideForm(pair, 'closing')]
  }
  const draft = orderForms[pair]
  // Who is in a field works on what lies in front of the draft.
  if (!draft || (isInUse && !side) || !isSameForm(form, draft)) return []
  // The button under the finger doesn't turn from "Sell" to "Buy".
  if (!persistOrderFormDetailsSelector(state)) return [resetOrderForm(pair, form.tradeType)]
  return side ? [] : [setDisplayVolume(pair, null)]
}
