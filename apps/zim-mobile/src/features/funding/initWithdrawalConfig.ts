import { toCome } from '@veltra/framework/toCome'

/** Tells the withdrawals how to bring the balances up to date. */
export const initWithdrawalConfig = toCome('Balances brought up to date by withdrawals', () => undefined)
