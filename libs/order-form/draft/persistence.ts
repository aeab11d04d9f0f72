import { mapValues, omit } from 'es-toolkit/object'
import { isPlainObject } from 'es-toolkit/predicate'
import { createTransform } from 'redux-persist'
import { isTriggerOrderType } from '@veltra/app-shared/utils/orders'
import { hasFields, isLike, isOptional, isText, pickEntries, type Kind } from '@veltra/framework/kinds'
import { clearPrice, initializeOrderForm, type OrderForm } from './OrderForm'

const isAmount = isOptional(hasFields({ value: isText }))
const AMOUNTS = [
  'amount',
  'price',
  'price2',
  'total',
  'closePrice',
  'closePrice2',
  'displayVolume',
  'trailingStopMaxDeviation',
  'closeTrailingStopMaxDeviation',
] as const satisfies readonly (keyof OrderForm)[]

/** Each amount may be empty, also where a new form has one. */
const isLikeForm = isLike(omit(initializeOrderForm(), AMOUNTS))
const isOrderForm: Kind<OrderForm> = form => isLikeForm(form) && AMOUNTS.every(name => isAmount(form[name]))

type Forms = Readonly<Record<string, OrderForm>>
/** JSON turns dates into texts. */
type StoredForm = Omit<OrderForm, 'expirationDate'> & { expirationDate?: string | null }

const readDate = (text?: string | null) => {
  const date = new Date(text || Number.NaN)
  return Number.isNaN(date.getTime()) ? null : date
}

/** What the app has suggested is the market's price of another day. */
const dropOldPrices = (form: StoredForm) => (form.followsMarket ? { ...clearPrice(form), price2: null } : {})

const restoreForm = (stored: StoredForm): OrderForm => {
  const form = { ...initializeOrderForm(), ...stored, ...dropOldPrices(stored) }
  return {
    ...form,
    followsMarket: !form.price && !form.price2,
    trigger:
      isTriggerOrderType(stored.orderType) || isTriggerOrderType(stored.closeOrderType) ? 'index' : null,
    expirationDate: readDate(stored.expirationDate),
  }
}

/**
 * Brings stored forms back as they were, but for prices that the user never touched, and for the trigger signal, which
 * starts with the index again. What is no form is dropped alone.
 */
export const ExpirationDateTransform = createTransform<Forms, Forms>(
  forms => forms,
  forms => pickEntries(mapValues(pickEntries<StoredForm>(forms, isPlainObject), restoreForm), isOrderForm),
  { whitelist: ['orderForms'] },
)
