import { toCome } from '@veltra/framework/toCome'

/** Sends the order of the futures ticket; stands in the ticket's footer. */
export const BuySellButton: () => React.ReactNode = toCome('Futures buy and sell button', () => null)
