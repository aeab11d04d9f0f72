/** "1,234" and "1.234.567", in India also "12,34,567". */
const THOUSANDS = /^[1-9]\d{0,2}([.,])(?:\d{2,3}\1)*\d{3}$/

/** Cents stand behind any sign, but a longer fraction may be thousands with a typing error. */
const CLEAR_FRACTION = /^0*[.,]|[.,]\d{0,2}$/

const readWhole = (text: string) =>
  /^\d*$/.test(text) || THOUSANDS.test(text) ? text.replace(/[.,]/g, '') : undefined

/**
 * Reads digits with points and commas, as people anywhere write an amount, as a decimal with a point. The last sign begins
 * the fraction, unless it may separate thousands. Nothing for what is unclear: a wrong guess is a thousand times off.
 */
export const readWrittenAmount = (text: string, decimalSeparator: string) => {
  const place = Math.max(text.lastIndexOf('.'), text.lastIndexOf(','))
  if (place < 0) return text

  const whole = text.slice(0, place)
  const sign = text.charAt(place)
  const isOwnSign = sign === decimalSeparator
  if (whole.includes(sign) || (!isOwnSign && THOUSANDS.test(text))) return readWhole(text)

  const isFraction = isOwnSign || /[.,]/.test(whole) || CLEAR_FRACTION.test(text)
  const digits = isFraction ? readWhole(whole) : undefined
  return digits === undefined ? undefined : `${digits}.${text.slice(place + 1)}`
}
