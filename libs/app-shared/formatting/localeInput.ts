import { useRef } from 'react'
import { useSelector } from 'react-redux'
import { Subject } from 'rxjs'
import { isValidNumberInput } from '../utils/isValidNumberInput'
import { numberLocaleSelector } from './selectors'
import { getNumberShape } from './numberShape'

export const useDecimalSeparator = () => getNumberShape(useSelector(numberLocaleSelector)).decimalSeparator

const ONE_DIGIT = /\p{Nd}/u

/** Each script has its ten digits in a row. */
const readDigit = (digit: string) => {
  const code = digit.codePointAt(0) ?? 0
  let value = 0
  while (value < 9 && ONE_DIGIT.test(String.fromCodePoint(code - value - 1))) value++
  return String(value)
}

/** "١٫٥" and "１，５", as keypads in other languages write them. */
export const readKeypad = (text: string, decimalSeparator = '.') =>
  text
    .replace(/[！-～]/g, sign => String.fromCharCode(sign.charCodeAt(0) - 0xfee0))
    .replace(/[^\P{Nd}\d]/gu, readDigit)
    .replaceAll('٫', decimalSeparator)

/** "5K", "5 million" and "5 mBTC" are no 5, but "5 BTC" is. */
const MULTIPLIER = /\d\s*(?![A-Z]{2}|btc)[kKmMbBtTµμ千万亿]/

/** Blanks, letters and signs of currencies around a number. */
const NAMES = /^[\s\p{L}\p{M}\p{Sc}\p{Cf}]+|[\s\p{L}\p{M}\p{Sc}\p{Cf}]+$/gu

/** "1 234", "1'234.5", "1.234,5" and "1,234", in India also "1,50,000". With "1.234," somebody goes on typing a fraction. */
const THOUSANDS = /^0*[1-9]\d{0,2}([.,'’\p{Zs}])(?:\d{2,3}\1)*\d{3}(?:(?!\1)[.,]\d+)?$/u

/**
 * Reads the text of a field as a decimal with a point. A comma and a point both begin the fraction, as keypads have only one of
 * them, and not always the app's. The field then shows the app's, so "1,234" with the other one has never been typed: it was
 * pasted, and nobody guesses with money. Nothing for what is unclear or no number.
 */
export const readDecimal = (input: string, decimalSeparator: string) => {
  const text = readKeypad(input, decimalSeparator)
  const number = text.replace(NAMES, '')
  const [, group = ''] = THOUSANDS.exec(number) ?? []
  const hasOneSign = /^-?\d*[.,]?\d*$/.test(number)
  const isUnclear = hasOneSign ? group && group !== decimalSeparator : !group
  if (isUnclear || MULTIPLIER.test(text) || (input && !number)) return undefined
  const decimal = (hasOneSign ? number : number.replaceAll(group, '')).replace(',', '.')
  return decimal === '.' ? '0.' : decimal
}

/** What a field goes on to show, and how many decimals it takes if that is why. */
type Refusal = { shown: string; maxDecimals?: number }

const refusal = new Subject<Refusal>()

/** Emits when a field may hold another number than the one that was meant, mostly as it has refused what was typed or pasted. */
export const amountRefused$ = refusal.asObservable()

/** "12,500", if the comma was typed where the field shows a point. */
const LIKE_THOUSANDS = /^[1-9]\d{0,2}\.\d{3}$/

/** Lets an input show and take decimals as the user's locale writes them, while its owner knows only the point. */
export const useLocaleNumericInput = (
  value = '',
  onChange?: (value: string) => void,
  maxDecimals?: number,
): [shown: string, onChangeText: (text: string) => void] => {
  const separator = useDecimalSeparator()
  const shown = value.replaceAll('.', separator)
  const isSignReplaced = useRef(false)
  const change = (text: string) => {
    const decimal = readDecimal(text, separator)
    if (decimal === undefined) return refusal.next({ shown })
    isSignReplaced.current = decimal.includes('.') && (isSignReplaced.current || !text.includes(separator))
    if (!decimal || maxDecimals === undefined || isValidNumberInput(decimal, maxDecimals)) {
      if (isSignReplaced.current && LIKE_THOUSANDS.test(decimal))
        refusal.next({ shown: decimal.replace('.', separator) })
      return onChange?.(decimal)
    }
    // Prices are copied with cents also where fewer decimals are taken. Who types them may be writing thousands.
    const short = decimal.replace(/\.00$|(\.\d)0$/, '$1')
    const isCopied = isValidNumberInput(short, maxDecimals) && text.slice(0, -1) !== shown
    return isCopied ? onChange?.(short) : refusal.next({ shown, maxDecimals })
  }
  return [shown, change]
}
