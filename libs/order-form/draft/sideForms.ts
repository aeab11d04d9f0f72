import { initializeOrderForm, type OrderForm } from './OrderForm'
import type { SpotCreateOrderState } from './state'

/** What a form beside the draft of its market is for: an order that ends a position, or a change of an open order. */
export type SideFormPurpose = 'closing' | 'edit'

/**
 * Takes the place of a pair's draft for as long as its ticket is open. The draft stays as the user has left it, and is never
 * stored with what belongs to another order.
 */
export interface SideForm {
  readonly purpose: SideFormPurpose
  readonly pair: string
  readonly form: OrderForm
}

type State = Pick<SpotCreateOrderState, 'orderForms' | 'sideForms'>

/** The one that was opened last comes first. */
export const findSideForm = ({ sideForms }: State, pair: string) => sideForms.find(form => form.pair === pair)

/** What the ticket of the pair holds now. */
export const readForm = (state: State, pair: string): OrderForm | undefined =>
  findSideForm(state, pair)?.form ?? state.orderForms[pair]

export const writeForm = <Changed extends State>(state: Changed, pair: string, form: OrderForm): Changed => {
  const side = findSideForm(state, pair)
  return side
    ? { ...state, sideForms: state.sideForms.map(other => (other === side ? { ...side, form } : other)) }
    : { ...state, orderForms: { ...state.orderForms, [pair]: form } }
}

export const removeSideForm = <Changed extends State>(
  state: Changed,
  pair: string | undefined,
  purpose: SideFormPurpose,
): Changed => {
  const kept = state.sideForms.filter(
    form => form.purpose !== purpose || (pair !== undefined && form.pair !== pair),
  )
  return kept.length === state.sideForms.length ? state : { ...state, sideForms: kept }
}

export const addSideForm = <Changed extends State>(
  state: Changed,
  pair: string,
  purpose: SideFormPurpose,
): Changed => {
  const others = removeSideForm(state, pair, purpose)
  return { ...others, sideForms: [{ purpose, pair, form: initializeOrderForm() }, ...others.sideForms] }
}
