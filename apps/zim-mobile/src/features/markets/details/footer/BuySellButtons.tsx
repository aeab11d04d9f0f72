import { toCome } from '@veltra/framework/toCome'

export const BuySellButtons = toCome('The buttons to buy and sell', () => null)
