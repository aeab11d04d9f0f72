import { codeLookup } from '@veltra/onboarding/inputs/codeLookup'

/** Their numbers begin with a zero from abroad, too. */
const KEEP_ZERO = new Set(['BF', 'BJ', 'CG', 'CI', 'GA', 'IT', 'SM', 'TJ', 'VA'])

/** As it is dialled from abroad. At home most people write a zero before their number: "0151 …" is "+49 151 …". */
export const toPhoneNumber = (digits: string, country = '') => {
  const areaCode = codeLookup[country]
  const number = digits.replace(KEEP_ZERO.has(country) ? '+' : /^[+0]/, '')
  // "829 555 1234" is "+1 829 …": the longer codes that begin with a one hold the first three of ten digits.
  const isWhole = !!areaCode?.startsWith('1') && number.length === 10
  return { areaCode: isWhole ? '1' : areaCode, number, isWhole }
}

/**
 * The digits of what was typed, pasted or filled in by the phone. Those numbers come with brackets, spaces and hyphens, and
 * often with the dialling code, which the user has chosen already.
 */
export const readDigits = (text: string, areaCode = '') => {
  const dialled = text.trim().replace(/^00/, '+')
  const digits = dialled.replace(/\D/g, '')
  const code = areaCode.startsWith('1') ? '1' : areaCode
  if (!dialled.startsWith('+')) return digits
  if (digits.startsWith(code)) return digits.slice(code.length)
  // Typed key by key, the code would lose its sign and become part of the number.
  return code.startsWith(digits) ? `+${digits}` : digits
}
