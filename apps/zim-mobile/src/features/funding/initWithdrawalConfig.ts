/** Will tell the withdrawals how to bring the balances up to date, once there are withdrawals. */
export const initWithdrawalConfig = () => undefined
