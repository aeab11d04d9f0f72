import type { MarginFlags } from '@veltra/api/operations/margin'
import { createAction } from '@veltra/framework/createAction'

/** What the user can change of the margin account. */
export interface MarginSettings {
  readonly marginEnabled: boolean
  /** The asset in which margin is counted. */
  readonly refCurrency: string | null
}

export const marginGetUserFlags = createAction('MARGIN/GET_USER_FLAGS')
export const marginSetUserFlags = createAction('MARGIN/SET_USER_FLAGS', (flags: MarginFlags) => ({ flags }))
export const marginGetRefCurrencies = createAction('MARGIN/GET_REF_CURRENCIES')
export const marginSetRefCurrencies = createAction(
  'MARGIN/SET_REF_CURRENCIES',
  (currencies: readonly string[]) => ({ currencies }),
)
/** What isn't named stays as it is. */
export const marginUpdateUserFlags = createAction(
  'MARGIN/UPDATE_USER_FLAGS',
  (flags: Partial<MarginSettings>) => ({ flags }),
)
export const marginUpdateUserFlagsSuccess = createAction(
  'MARGIN/UPDATE_USER_FLAGS_SUCCESS',
  (flags: MarginSettings) => ({ flags }),
)
