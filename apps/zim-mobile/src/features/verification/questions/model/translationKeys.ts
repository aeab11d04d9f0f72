// The exchange sends keys and titles, never texts: these lead from the one to the other.

const FORM = 'ONBOARDING.KYC_FLOW.FLOW.FORM'

export const flowFieldTranslationKey = (fieldKey = '', propertyKey = 'LABEL') =>
  [FORM, fieldKey.toUpperCase().replaceAll(':', '.'), propertyKey].join('.')

export const flowNameTranslationKey = (flowName = '', propertyKey = 'LABEL') =>
  `ONBOARDING.KYC_FLOW.FLOW.${flowName.toUpperCase()}.${propertyKey}`

/** Titles of options begin with the question: "loss_tolerance:nothing". */
export const flowOptionTranslationKey = (title = '') => {
  const [fieldKey, ...rest] = title.toUpperCase().split(':')
  return flowFieldTranslationKey(fieldKey, rest.join('.'))
}

/** A radio button may have a text of its own: the first key that exists counts. */
export const flowRadioTranslationKeys = (title: string) => [
  flowFieldTranslationKey(title),
  flowOptionTranslationKey(title),
]

/** Their texts name the money of the user's account. */
export const currencyRequiredKeys: ReadonlySet<string> = new Set([
  'expected_monthly_deposits',
  'expected_monthly_withdrawals',
])
