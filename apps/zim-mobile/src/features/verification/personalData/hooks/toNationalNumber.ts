/** Their numbers begin with a zero from abroad, too. */
const KEEP_ZERO = new Set(['BJ', 'CG', 'CI', 'GA', 'IT', 'SM', 'VA'])

/** What follows the dialling code. At home most people write a zero before it: "0151 …" is "+49 151 …". */
export const toNationalNumber = (digits: string, country = '') =>
  KEEP_ZERO.has(country) ? digits : digits.replace(/^0/, '')

/**
 * The digits of what was typed, pasted or filled in by the phone. Those numbers come with brackets, spaces and hyphens, and
 * often with the dialling code, which the user has chosen already.
 */
export const readDigits = (text: string, areaCode = '') => {
  const digits = text.replace(/\D/g, '')
  const hasAreaCode = text.trim().startsWith('+') && digits.startsWith(areaCode)
  return hasAreaCode ? digits.slice(areaCode.length) : digits
}
