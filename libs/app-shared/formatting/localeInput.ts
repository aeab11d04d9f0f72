import { useSelector } from 'react-redux'
import { numberLocaleSelector } from './selectors'
import { getNumberShape } from './numberShape'

export const useDecimalSeparator = () => getNumberShape(useSelector(numberLocaleSelector)).decimalSeparator

/** Reads what the user typed in any locale as a decimal with a point. */
export const readTypedDecimal = (text: string) => {
  const typed = text.replace(/[^\d.,-]/g, '').replaceAll(',', '.')
  return typed === '.' ? '0.' : typed
}

/** "１，５", as Japanese keyboards write it. */
const narrow = (text: string) =>
  text.replace(/[！-～]/g, sign => String.fromCharCode(sign.charCodeAt(0) - 0xfee0))

/** Whether more than one key press lies between two texts. */
const arrivedInOneGo = (text: string, before: string) => {
  let start = 0
  while (start < before.length && text[start] === before[start]) start++
  let end = 0
  while (end < before.length - start && text.at(-1 - end) === before.at(-1 - end)) end++
  return text.length - start - end > 1
}

/** "1,000", where the comma doesn't begin a fraction. */
const hasThousands = (text: string, decimalSeparator: string) => {
  const number = /^\D*[1-9]\d{0,2}([.,])\d{3}\D*$/.exec(text)
  return !!number && number[1] !== decimalSeparator
}

/** "1e3", which would lose its letter and become 13. */
const hasExponent = (text: string) => /\de\+?\d/i.test(text)

/**
 * The same for a field that held another decimal before; nothing for what it has to refuse. Keypads have one sign only, so
 * a typed comma and a typed point mean the same; in a text that was pasted either may separate thousands, and nobody
 * guesses with money.
 */
export const readChangedDecimal = (input: string, before: string, decimalSeparator: string) => {
  const text = narrow(input)
  const decimal = readTypedDecimal(text)
  const isUnclear =
    hasExponent(text) ||
    decimal.split('.').length > 2 ||
    (hasThousands(text, decimalSeparator) && arrivedInOneGo(text.replaceAll(',', '.'), before))
  return isUnclear ? undefined : decimal
}

/** Lets an input show and take decimals as the user's locale writes them, while its owner knows only the point. */
export const useLocaleNumericInput = (
  value = '',
  onChange?: (value: string) => void,
): [shown: string, onChangeText: (text: string) => void] => {
  const separator = useDecimalSeparator()
  const change = (text: string) => {
    const decimal = readChangedDecimal(text, value, separator)
    if (decimal !== undefined) onChange?.(decimal)
  }
  return [value.replaceAll('.', separator), change]
}
