/** Words of the exchange that several features share. */

export const SessionType = { Standard: 'standard', Extended: 'extended' } as const
export type SessionType = (typeof SessionType)[keyof typeof SessionType]

/** What a step-up token opens. */
export const StepUpTokenScope = {
  TwoFactor: 'two-factor',
  ApiKey: 'api-key',
  AccountSettings: 'account-settings',
  /** With the master key, in place of a second factor that is lost. */
  Bypass: 'bypass',
} as const
export type StepUpTokenScope = (typeof StepUpTokenScope)[keyof typeof StepUpTokenScope]

/** For what an account keeps second factors: the sign-in, its master key, orders, deposits and withdrawals. */
export const TfaId = { Main: 'main', Secret: 'secret', Trade: 'trade', Funds: 'funds' } as const
export type TfaId = (typeof TfaId)[keyof typeof TfaId]

export const TfaMethod = {
  None: 'none',
  GoogleAuthHotp: 'google_auth_hotp',
  GoogleAuthTotp: 'google_auth_totp',
  Yubikey: 'yubikey',
  Password: 'password',
  Webauthn: 'webauthn',
} as const
export type TfaMethod = (typeof TfaMethod)[keyof typeof TfaMethod]

/** How far an account is verified. */
export const TierBucket = {
  Unknown: 'unknown',
  None: 'none',
  Locked: 'locked',
  Starter: 'starter',
  Express: 'express',
  ExpressFailed: 'express_failed',
  Incomplete: 'incomplete',
  Intermediate: 'intermediate',
  Zim: 'zim',
  ZimPersonal: 'zim_personal',
  ZimBusiness: 'zim_business',
} as const
export type TierBucket = (typeof TierBucket)[keyof typeof TierBucket]

/** Buying or selling. Whether a market is a spot or a futures market is its `TradeType`. */
export const OrderSide = { Buy: 'buy', Sell: 'sell' } as const
export type OrderSide = (typeof OrderSide)[keyof typeof OrderSide]

export type OrderType =
  | 'market'
  | 'limit'
  | 'stop-loss'
  | 'take-profit'
  | 'stop-loss-limit'
  | 'take-profit-limit'
  | 'trailing-stop'
  | 'iceberg'
  | 'settle-position'

/** Until when an order waits: until it is cancelled, not at all, or until a date. */
export const TimeInForce = { GTC: 'GTC', IOC: 'IOC', GTD: 'GTD' } as const
export type TimeInForce = (typeof TimeInForce)[keyof typeof TimeInForce]

/** How far a trailing stop stays behind the market: in per cent or in the quote asset. */
export type TrailingUnit = 'percent' | 'quote_currency'
/** The price that wakes up a waiting order. */
export type TriggerSignal = 'index' | 'last'

export const LedgerEntryType = {
  Deposit: 'deposit',
  Withdrawal: 'withdrawal',
  Trade: 'trade',
  Margin: 'margin',
  Rollover: 'rollover',
  Settled: 'settled',
  Transfer: 'transfer',
  Earn: 'earn',
  Staking: 'staking',
  Reward: 'reward',
  Nfttrade: 'nfttrade',
  Nftcreatorfee: 'nftcreatorfee',
  Custodytransfer: 'custodytransfer',
  Spend: 'spend',
  Receive: 'receive',
} as const
export type LedgerEntryType = (typeof LedgerEntryType)[keyof typeof LedgerEntryType]
