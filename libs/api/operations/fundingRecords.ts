/** A way to bring an asset to the exchange. Amounts are decimal texts. */
export interface DepositMethod {
  id?: string
  /** How requests name the method. */
  name: string
  /** How people read it, where that differs. */
  name_display?: string
  asset: string
  /** Larger comes first; absent counts as 0. */
  sort_weight?: number
  type?: string
  type_id?: string
  limits?: { minimum?: string; maximum?: string; asset?: string }
  fee?: string
  fee_percentage?: string
  /** The most that the percentage may come to. "0": any amount. */
  fee_max?: string
  /** The user's addresses so far, or their accounts at the bank or service. */
  information?: Partial<DepositAddress>[]
  deposit_network_info?: NetworkInfo
  /** It has to be activated before its first use. */
  needs_activation?: boolean
  [detail: string]: unknown
}

/** The chain on which a coin travels. */
export interface NetworkInfo {
  network?: string
  confirmations?: number | string
  /** Until the coin counts as arrived: minutes, or a duration such as "PT30M". */
  confirmation_time?: number | string
}

export interface DepositAddress {
  address: string
  tag?: string
  memo?: string
  miscellaneous?: unknown
  /** Made a moment ago, by this app. */
  is_new?: boolean
  [detail: string]: unknown
}

type Period = 'daily' | 'weekly' | 'monthly' | 'lifetime'

/** How much of an asset the account may move. Amounts are decimal texts. */
export interface AccountLimits {
  tier?: { tier?: number; verified?: boolean }
  /** `limit` and `maximum` hold for one transfer; `asset` is what all amounts are counted in. */
  limit?: Partial<Record<Period | 'limit' | 'maximum' | 'asset', string>>
  used?: Partial<Record<Period, string>>
  remaining?: Partial<Record<Period, string>>
}

/** Where a deposit or a withdrawal stands. Amounts are decimal texts, times Unix seconds. */
interface FundingStatus {
  asset: string
  amount: string
  fee?: string
  info?: unknown
  method?: string
  reference_id: string
  transaction_id?: string
  status: string
  onhold?: boolean
  returned?: boolean
  network_info?: { network?: string; explorer?: string }
}
export type DepositStatus = FundingStatus & { created_time?: number | string; status_details?: unknown }
export type WithdrawalStatus = FundingStatus & { request_time?: number | string; status_properties?: unknown }

/** What the text of one field has to be. */
export interface FieldRule {
  /** Such as "digits", "IBAN" or "select"; any text without one. */
  type?: string
  optional?: boolean
  /** Lengths; 0 is no bound. */
  min_length?: number
  max_length?: number
  /** Of numbers. */
  min?: number
  max?: number
  regex?: string
  /** To choose from. */
  options?: string[]
}

export interface WithdrawalMethod {
  id?: string
  name: string
  name_display?: string
  asset: string
  type?: string
  type_name?: string
  sort_weight?: number
  /** The details that an address needs, in the order in which people give them. */
  validate?: Record<string, FieldRule>
  needs_activation?: boolean
  withdrawal_network_info?: NetworkInfo
  min_amount?: string
  max_amount?: string
  fee?: string
  fee_percentage?: string
  fee_max?: string
  /** Holds a quoted fee until the withdrawal is sent. */
  fee_token?: string
  [detail: string]: unknown
}

/** `address`, and `tag`, `memo` or the details of a bank. */
export type AddressInfo = Record<string, unknown>

export interface WithdrawalAddress {
  /** Also the name by which a withdrawal is sent there. */
  id: string
  asset?: string
  method?: string
  /** The methods that an orchestrated address serves. */
  methods?: string[]
  /** The exchange chooses the method itself. */
  withdrawal_orchestration?: boolean
  /** The user has yet to confirm it. */
  needs_verification?: boolean
  info: AddressInfo
}

/** What an invoice of the Lightning network asks for. */
export interface LightningRequest {
  /** In the smallest unit of Bitcoin. */
  num_satoshis?: number
  /** Unix seconds. */
  expiry?: number
  paid?: boolean
}

export interface WithdrawalFee {
  asset: string
  fee_amount: string
  total_amount: string
  net_amount: string
  fee_details?: { fee?: string; fee_percentage?: string }
}

/** Amounts are decimal texts. */
export interface NewWithdrawal {
  csrf_token?: string | null
  amount: string
  asset: string
  /** The address's. */
  name: string
  /** The fee is taken from the amount. */
  fee_included: boolean
  meta?: object
  otp?: string | null
  fee_token?: string
  method?: string
  withdrawal_orchestration?: true
}
