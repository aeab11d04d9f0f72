/** How long withdrawals to banks take, by the name of the method, until the remote configuration says otherwise. */
export const PROCESSING_TIMES: Readonly<Record<string, string>> = {
  'Silvergate Bank (SWIFT)': '0-5 business days',
  'Signature Bank (SWIFT)': '0-5 business days',
  'ACH (Silvergate)': '1-2 business days',
  SEPA: '0-5 business days',
  'Clear Junction (FPS/BACS)': 'Near instant',
  'Bank Frick (SIC)': 'Same day',
  'Bank Transfer/Osko': '0-2 business days',
  'SBI (Domestic)': '',
  'SynapsePay (US Wire)': '1-3 business days',
  'Silvergate Exchange Network (Domestic)': 'Near instant',
  'SIGNET (International)': 'Near instant',
  EFT: '2-5 business days',
  'Interac E-Transfer': '0-1 business days',
  'Etana Custody': '0-5 business days',
  'SIGNET (Domestic)': 'Near instant',
  'Clear Junction (SEPA)': '0-5 business days',
  'Silvergate Bank (Wire)': '0-1 business days',
  'Signature Bank (Wire)': '0-1 business days',
  'Clear Junction (Instant SEPA)': 'Near instant',
  'MVB Bank (Wire)': '0-1 business days',
  'Clear Junction (CHAPS)': 'Same day',
  'Veltra Bank (Wire)': '0-1 business days',
  'GMO Aozora Custody': '',
  'Silvergate Exchange Network (International)': 'Near instant',
  'PosConnect (INTERFIN)': '0-10 minutes',
  'Bank Frick (SEPA)': '0-5 business days',
  'Bank Frick (SWIFT)': '1-5 business days',
}

/**
 * The key picks the sentence, and the remaining fields are handed to the translation as its
 * values. At most one of days and minutes is set.
 */
export interface LocalizedProcessingTime {
  /** Absent: nobody can say. */
  translationsKey?: string
  /**
   * A range as text, such as "1-3", not a number.
   */
  days?: string
  minutes?: string
}

/**
 * Keyed by exactly what follows the range in the text. A new unit in the table above needs an
 * entry here, or its times come out empty.
 */
const UNITS: Readonly<Record<string, (range: string) => LocalizedProcessingTime>> = {
  'business days': days => ({ translationsKey: 'FundingProcessingTimes.BusinessDays', days }),
  minutes: minutes => ({ translationsKey: 'FundingProcessingTimes.Minutes', minutes }),
}

/**
 * Matched by the whole text, as these have no range to fill in.
 */
const FIXED: Readonly<Record<string, LocalizedProcessingTime>> = {
  'Near instant': { translationsKey: 'FundingProcessingTimes.NearInstant' },
  'Same day': { translationsKey: 'FundingProcessingTimes.SameDay' },
}

const localize = (text: string): LocalizedProcessingTime => {
  // "0-5 business days" gives the range "0-5" and the unit "business days". "Near instant" doesn't
  // start with digits, so there is no match and both stay empty.
  const [, range = '', unit = ''] = /^([\d-]+) (.+)$/.exec(text) ?? []
  // An empty text is found in neither table and gives an object without a key, for which the
  // selector falls back to the unlocalized time.
  return FIXED[text] ?? UNITS[unit]?.(range) ?? {}
}

/** The same times as texts of the app. */
export const PROCESSING_TIMES_LOCALIZED: Readonly<Record<string, LocalizedProcessingTime>> =
  Object.fromEntries(Object.entries(PROCESSING_TIMES).map(([method, text]) => [method, localize(text)]))
