import { createAction } from '@veltra/framework/createAction'

export const SET_DISPLAY_CURRENCY = 'ACCOUNT_PREFERENCES/SET_DISPLAY_CURRENCY'

/** The user wants to see values in another currency: at once, and on all their devices. */
export const setDisplayCurrency = createAction(SET_DISPLAY_CURRENCY, (quote: string) => ({ quote }))
