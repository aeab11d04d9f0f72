import { toCome } from '@veltra/framework/toCome'

export const OrderBook = toCome('The order book', () => null)
