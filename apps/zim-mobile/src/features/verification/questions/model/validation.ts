import { memoize } from 'es-toolkit/function'
import i18next from 'i18next'
import type { KycAnswerOf } from '@veltra/onboarding/kyc/answers'
import type { KycFieldOf } from '@veltra/onboarding/kyc/fields'
import { errorReporting } from '@veltra/platform/errorReporting'
import { flowFieldTranslationKey } from './translationKeys'

/** The exchange writes the pattern: one that is none must not keep anybody from answering. */
const toRegExp = memoize((pattern: string) => {
  try {
    return new RegExp(pattern)
  } catch (error) {
    errorReporting.captureException(error, { extra: { pattern } })
    return null
  }
})

const isPatternMet = (pattern: string | undefined, text: string | undefined) => {
  const expression = pattern ? toRegExp(pattern) : null
  return !expression || (text !== undefined && expression.test(text))
}

/** What is wrong with a text. One in the wrong form gets the pattern itself. */
export const getTextValidationError = (text?: string, minLength?: number, pattern?: string) => {
  if (minLength && (text ?? '').length < minLength)
    return i18next.t(`ONBOARDING.KYC_FLOW.${minLength > 1 ? 'MINIMUM_CHARACTERS' : 'EMPTY'}`, { minLength })
  return isPatternMet(pattern, text) ? undefined : pattern
}

export const getNumberValidationError = (
  title: string,
  value?: string,
  maximum?: number,
  minimum?: number,
) => {
  const number = value === undefined ? NaN : Number(value)
  if (maximum && !(number <= maximum))
    return i18next.t(flowFieldTranslationKey(title, 'MAXIMUM'), { maximum })
  return minimum && !(number >= minimum)
    ? i18next.t(flowFieldTranslationKey(title, 'MINIMUM'), { minimum })
    : undefined
}

/** Who types all of it may leave out the separators, or write them otherwise. */
export const isSSNTextValid = (maxLength: number, text?: string, pattern?: string) =>
  text !== undefined && ((!!pattern && isPatternMet(pattern, text)) || text.length === maxLength)

const REQUIRED_LINES = ['address1', 'city', 'postal_code'] as const

export const isAddressFieldsValid = (
  { components }: Pick<KycFieldOf<'address'>, 'components'>,
  lines?: KycAnswerOf<'address'>['answers'],
) =>
  !!lines &&
  REQUIRED_LINES.every(line => {
    const component = components.find(({ key }) => key === line)
    if (!component) return true
    const { minLength = 0, pattern } = component.type === 'text-input' ? component : {}
    // As it is sent: keyboards like to end what they complete with a blank.
    const text = lines[line]?.trim() ?? ''
    return text.length >= Math.max(1, minLength) && (line !== 'postal_code' || isPatternMet(pattern, text))
  })
