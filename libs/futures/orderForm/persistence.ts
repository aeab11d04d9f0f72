import { omit } from 'es-toolkit/object'
import { createTransform } from 'redux-persist'
import { hasFields, isLike, isOptional, isText, pickEntries, type Kind } from '@veltra/framework/kinds'
import { initializeFuturesOrderForm, type FuturesOrderForm } from './state'

type Forms = Readonly<Record<string, FuturesOrderForm>>

const isAmount = isOptional(hasFields({ value: isText }))
const AMOUNTS = {
  size: isAmount,
  limitPrice: isAmount,
  stopPrice: isAmount,
  trailingStopMaxDeviation: isAmount,
}
/** Each amount may be empty, also where a new form has one. */
const isLikeForm = isLike(
  omit(initializeFuturesOrderForm(), Object.keys(AMOUNTS) as (keyof typeof AMOUNTS)[]),
)
const isForm: Kind<FuturesOrderForm> = form => isLikeForm(form) && hasFields(AMOUNTS)(form)

/** What is no form is dropped alone. */
export const storedFuturesForms = createTransform<Forms, Forms>(
  forms => forms,
  forms => pickEntries(forms, isForm),
  { whitelist: ['orderForms'] },
)
