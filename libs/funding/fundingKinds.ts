/** The ways to deposit a currency that users choose among. */
export const FundingMethodType = {
  MANUAL: 'manual',
  PLAID: 'plaid',
  PAYPAL: 'paypal',
  INTERAC: 'interac',
} as const
export type FundingMethodType = (typeof FundingMethodType)[keyof typeof FundingMethodType]

/** What a panel of funding is opened for. */
export const FundingContextType = {
  DEPOSIT_CRYPTO: 'deposit-crypto',
  WITHDRAW_CRYPTO: 'withdraw-crypto',
  DEPOSIT_BTC_LIGHTNING: 'deposit-btc-lightning',
} as const
export type FundingContextType = (typeof FundingContextType)[keyof typeof FundingContextType]
