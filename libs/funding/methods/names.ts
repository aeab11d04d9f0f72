/** The names of methods as the exchange sends them. */
export const METHOD_NAMES = {
  PLAID_EU_DEPOSIT: 'Plaid EU',
  PAYPAL: 'PayPal',
  BITCOIN: 'Bitcoin',
  TRON: 'Tron',
  BANKING_CIRCLE_SEPA: 'Banking Circle (SEPA)',
  BANKING_CIRCLE_SEPA_UK: 'Banking Circle UK (SEPA)',
  BANKING_CIRCLE_FPS: 'Banking Circle (FPS)',
  BANKING_CIRCLE_FPS_UK: 'Banking Circle UK (FPS)',
  BANKING_CIRCLE_TARGET2: 'Banking Circle (TARGET2)',
} as const

/** Each is looked for in the name of a method. */
export const METHOD_NAMES_REGEXES = {
  DOMESTIC_SUFFIX: /\(domestic\)$/i,
  INTERNATIONAL_SUFFIX: /\(international\)$/i,
  SEN_SUFFIX: /\(SEN\)$/,
  SWIFT: /\bSWIFT\b/i,
  FIDOR_WIRE: /^Fidor.*wire/i,
  DELTEC: /\bDeltec\b/i,
  PLAID: /\bPlaid\b/i,
  PAYPAL: /\bPayPal\b/i,
  INTERAC_E_TRANSFER: /\bInterac e-transfer\b/i,
  ETANA_CUSTODY: /\bEtana Custody\b/i,
} as const

export const METHOD_TYPE_NAMES = { ETHER_CONTRACT: 'Ether Contract' } as const

export const NETWORK_NAMES = { ETHEREUM: 'Ethereum', SOLANA: 'Solana', TRON: 'Tron' } as const

export const ASSETS = {
  USD: 'USD',
  EUR: 'EUR',
  GBP: 'GBP',
  AUD: 'AUD',
  CAD: 'CAD',
  CHF: 'CHF',
  JPY: 'JPY',
  AED: 'AED',
} as const

export const COUNTRIES = { US: 'US', CA: 'CA', GB: 'GB' } as const
