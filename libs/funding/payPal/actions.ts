import { createAction } from '@veltra/framework/createAction'

interface Deletion {
  body: { method: 'PayPal'; asset: string }
  account_id: string
}

/** Unlinks an account from which the user pays in. */
export const deletePayPalAccount = createAction('PAYPAL/DELETE_ACCOUNT', (deletion: Deletion) => deletion)
