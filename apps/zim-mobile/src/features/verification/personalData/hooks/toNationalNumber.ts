/** Their numbers begin with a zero from abroad, too. */
const KEEP_ZERO = new Set(['BJ', 'CG', 'CI', 'GA', 'IT', 'SM', 'VA'])

/** What follows the dialling code. At home most people write a zero before it: "0151 …" is "+49 151 …". */
export const toNationalNumber = (digits: string, country = '') =>
  KEEP_ZERO.has(country) ? digits : digits.replace(/^0/, '')
