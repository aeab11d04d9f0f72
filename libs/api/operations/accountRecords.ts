import type { SessionType, TfaId, TfaMethod, TierBucket } from '../enumerations'

/** The solution of a proof-of-work challenge, which keeps machines from trying passwords and names. */
export interface ProofOfWork {
  'x-pow'?: string
  /** The session of the fraud-risk telemetry. */
  'x-slid'?: string
}

export interface NewAccount {
  username?: string
  password?: string
  email?: string
  country?: string
  province?: string
  language?: string
  reward_code?: string
  /** Only tells whether the user name is free. */
  check_only?: boolean
}

export interface Activation {
  /** From the e-mail. */
  code: string
  device_name: string
  session_type: SessionType
}

export interface PasswordReset {
  username: string
  password: string
  /** The master key. */
  secret?: string
  /** From the link in the e-mail. */
  key: string
}

export interface AccountSettings {
  account_id: string
  username: string
  email: string
  iiban?: string
  settings_lock: boolean
  /** Unix seconds. */
  settings_lock_expiration?: number
  timezone?: string
  country?: string
  tier: number
  lang_code?: string
  is_vip?: boolean
  trade_futures?: boolean
  has_tfa: boolean
  has_tfa_trading: boolean
  has_tfa_funding: boolean
  has_master_key: boolean
  has_tfa_master_key: boolean
  tfa?: Partial<Record<TfaId, { type: TfaMethod }>>
  access_flags?: Flags<
    'tfa_funds_add' | 'tfa_funds_withdraw' | 'tfa_trades_new' | 'tfa_trades_close' | 'tfa_trades_cancel'
  >
  kyc_flags?: Flags<
    | 'has_ubo'
    | 'is_corporate'
    | 'has_tier4_corporate'
    | 'has_tier4_individual'
    | 'user_kyc_tier2_fiat_applicant'
    | 'user_kyc_tier2_fiat_approved'
    | 'tier4_open'
    | 'aed_enabled'
    | 'aed_rejected'
    | 'incomplete_verify'
  >
  verification_flags?: Flags<
    'has_phone_verify' | 'need_phone_verify' | 'has_id_verify' | 'need_id_verify' | 'show_id_verify'
  >
  notification_flags?: Record<string, unknown>
  account_flags?: Record<string, unknown>
}

type Flags<Name extends string> = Partial<Record<Name, boolean>>

/** Holds personal data: never log or report it. */
export interface AccountProfile {
  /** Two letters. */
  country?: string
  province?: { id: string | number; name: string }
  first_name?: string
  middle_name?: string
  last_name?: string
  city?: string
  /** Unix seconds. */
  created_time?: string | number
  tier?: number
  tier_verifiable?: boolean | number
  tier_verified?: boolean | number
  tier_bucket?: TierBucket
  government_id?: { ssn?: string }
  [answer: string]: unknown
}

export interface AccountBalance {
  asset: string
  /** A decimal text. */
  balance: string
}

/** One point for each date; null where nothing is known. */
type Series = (string | null)[]

export interface BalanceHistoryQuery {
  /** Unix seconds. */
  start_date?: string
  selected_asset_categories?: readonly string[]
  selected_account_pnl_types?: readonly string[]
  selected_assets?: readonly { name: string; category: string }[]
  quote: string
  resolution: number
}

export interface BalanceHistory {
  /** Unix seconds. */
  dates: number[]
  historical_balances_per_asset_category?: { historical_balances: Series; [detail: string]: unknown }[]
  historical_balances_per_asset?: { asset: { name: string }; historical_balances: Series }[]
  historical_pnl_per_account_type?: { historical_pnl: Series; [detail: string]: unknown }[]
  [series: string]: unknown
}

interface Declaration {
  declaration?: 'enabled' | 'disabled' | 'unset'
  status?: string
}

/** What the user has declared about their means, where a law asks for it. */
export interface UserDeclaration {
  eligible_contract_participant?: Declaration
  permitted_client_canada?: Declaration
  permitted_client_ontario?: Declaration
  accredited_investor?: Declaration
  eligible_investor?: Declaration
}
