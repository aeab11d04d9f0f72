import { mapValues } from 'es-toolkit/object'
import { isEqual } from 'es-toolkit/predicate'
import type { Store } from 'redux'
import type { Action } from '@veltra/framework/createAction'
import { NumberValue } from '@veltra/framework/NumberValue'
import type { RootState } from '@veltra/framework/state'
import {
  checkValidOrder,
  isValidValidations,
  type CheckedForm,
} from '@veltra/futures/orderForm/checkValidOrder'
import { roundSizeToNegativeDecimals } from '@veltra/futures/orderForm/sizes'
import { orderBookService } from '@veltra/market-data/orderBook/service'
import { tickersService } from '@veltra/market-data/tickers/service'
import { skipOrderConfirmationSelector } from '@veltra/order-form/draft/selectors'
import { needsReview } from '@veltra/orders/form/needsReview'
import { getForm, getOrderDecimals } from './forms'

type AppStore = Pick<Store<RootState, Action>, 'dispatch' | 'getState'>

/** A total becomes a size only once the user has stopped typing. */
const TYPING_PAUSE_IN_MS = 300

const waitForTypedTotal = async (control: string | null) => {
  if (control === 'total') await new Promise(resolve => void setTimeout(resolve, TYPING_PAUSE_IN_MS))
}

/** The price that triggers are checked against. */
export const getLastPrice = (state: RootState, isEditing: boolean) => {
  const market = getForm(isEditing).instrument(state)
  return market && tickersService.getTicker('', '', market.symbol)?.price
}

const findFlags = (state: RootState, form: CheckedForm, isEditing: boolean) => {
  const select = getForm(isEditing)
  const minTotal = Number(`1e${-getOrderDecimals(select.instrument(state)).priceDecimals}`)
  const lastPrice = getLastPrice(state, isEditing)
  return checkValidOrder(form, select.minSize(state), minTotal, select.maxSize(state), lastPrice)
}

/** Marks what is wrong with the form, and tells whether all is well. */
const checkForm = ({ dispatch, getState }: AppStore, isEditing: boolean) => {
  const select = getForm(isEditing)
  const state = getState()
  const form = select.form(state)
  const id = select.id(state)
  if (!form || !id) return false
  const { quantityDecimals } = getOrderDecimals(select.instrument(state))
  if (quantityDecimals < 0 && form.size) {
    const size = new NumberValue(form.size).toNumber()
    dispatch(select.setSize(id, new NumberValue(roundSizeToNegativeDecimals(size, quantityDecimals))))
  }
  const flags = findFlags(state, form, isEditing)
  dispatch(select.setFlags(flags))
  return isValidValidations(flags)
}

/** Takes back what was marked and has been put right since. Nothing else is marked before the next press. */
export const recheckForm = ({ dispatch, getState }: AppStore, isEditing: boolean) => {
  const select = getForm(isEditing)
  const state = getState()
  const form = select.form(state)
  if (!form || !select.hasFlags(state)) return
  const marked = select.flags(state)
  const found = findFlags(state, form, isEditing)
  const flags = mapValues(marked, (flag, field) => (flag === null ? null : found[field]))
  if (!isEqual(flags, marked)) dispatch(select.setFlags(flags))
}

/** `warn` confirms too: also those have to see the order who skip confirmations. */
export type NextStep = 'correct' | 'warn' | 'confirm' | 'send'

/** What follows a press of the button that submits a form. */
export const checkOrder = async (store: AppStore, isEditing: boolean): Promise<NextStep> => {
  const select = getForm(isEditing)
  await waitForTypedTotal(select.focusedControl(store.getState()))
  if (!checkForm(store, isEditing)) return 'correct'
  const state = store.getState()
  const summary = select.reviewed(state)?.summary
  const book = orderBookService.getOrderBook({ base: '', quote: '', instrument: summary?.instrument })
  if (summary && needsReview(summary, book)) return 'warn'
  return skipOrderConfirmationSelector(state) ? 'send' : 'confirm'
}
