/** A bank's connection through Plaid. */
export interface PlaidBank {
  item_id: string
  institution_id: string
  institution_name: string
  status: 'active' | 'needs_update'
  accounts: PlaidAccount[]
}

interface PlaidAccount {
  account_id: string
  account_name?: string
  /** Numbers are shown by their last digits alone. */
  account_number?: string
  routing_number?: string
  full_name?: string
}

export interface PlaidBalance {
  account_id: string
  [detail: string]: unknown
}

export interface PlaidInstitution {
  institution_id: string
  name: string
  subname?: string
  display_name?: string
  country_codes?: string[]
  payment_initiation_metadata?: { supports_sepa_instant?: boolean }
}

/** Logos of certain banks, or one page of all banks. */
export interface PlaidInstitutions {
  /** Images as Base64. */
  logos?: { plaid_institution_id: string; logo: string }[]
  institutions?: PlaidInstitution[]
  page?: number
  total_pages?: number
}

export interface PlaidInstitutionsQuery {
  asset: string
  method?: string
  institution_ids?: readonly string[]
  /** From 1. */
  page?: number
}

/** Where Plaid leads the user back to: an address on iOS, the app's name on Android. */
interface WayBack {
  redirect_uri?: string
  android_package_name?: string
}

export interface PlaidLink extends WayBack {
  asset: string
  /** Of a bank that is linked anew. */
  item_id?: string
}

/** From an account in the US that is linked, or a payment that the user starts at their bank in Europe. */
export type PlaidDeposit =
  | { asset: string; amount: string; item_id: string; account_id: string; otp?: string | null }
  | (WayBack & {
      asset: string
      amount: string
      method: string
      institution_id: string
      language: string
      is_instant_sepa: boolean
      otp?: string
    })

/** A deposit from an account at another service, such as PayPal. */
export interface DirectDeposit {
  method: string
  asset: string
  account_id: string
  amount: string
  otp?: string | null
  payload: { device_data: string }
}

export interface DirectFundingAccount {
  account_id: string
  /** Such as the masked e-mail address. */
  name: string
  added_at?: string
  account_type?: string
  /** "active": it can be used. */
  status: string
}
