import { toCome } from '@veltra/framework/toCome'

/** Checks and sends the order of the current form. */
export const BuySellButton = toCome('The button that submits an order', () => null)
