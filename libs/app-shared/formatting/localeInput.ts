import { useRef } from 'react'
import { useSelector } from 'react-redux'
import { Subject } from 'rxjs'
import { numberLocaleSelector } from './selectors'
import { getNumberShape } from './numberShape'

export const useNumberShape = () => getNumberShape(useSelector(numberLocaleSelector))

export const useDecimalSeparator = () => useNumberShape().decimalSeparator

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

/** Without blanks and names of currencies. Any other sign may mean something, such as the one in "1'000" or "1½". */
const dropNames = (text: string) => text.replace(/[\s\p{L}\p{M}\p{Sc}\p{Cf}]/gu, '')

/** Reads what the user typed in any locale as a decimal with a point. */
export const readTypedDecimal = (text: string) => {
  const typed = dropNames(readKeypad(text)).replaceAll(',', '.')
  return typed === '.' ? '0.' : typed
}

/** How many signs of a text are not as they were. */
const countNews = (text: string, before: string) => {
  let start = 0
  while (start < before.length && text[start] === before[start]) start++
  let end = 0
  while (end < before.length - start && text.at(-1 - end) === before.at(-1 - end)) end++
  return text.length - start - end
}

/** "1,000", where the comma doesn't begin a fraction. */
const hasThousands = (text: string, decimalSeparator: string) => {
  const number = /^\D*0*[1-9]\d{0,2}([.,])\d{3}\D*$/.exec(text)
  return !!number && number[1] !== decimalSeparator
}

/** "1e3", "5K", "5 million" and "5 mBTC", which would lose their letters and become 13 and 5. */
export const hasMultiplier = (text: string) =>
  /\de[+-]?\d|\d\s*(?:[kmbt](?!\p{L})|[mμu](?:btc|xbt)|thousand|tausend|tsd|mil|mio|mln|mrd|mld|bil|bln|[千万萬亿億])/iu.test(
    text,
  )

/** "10 USD 5" and "0.002 100", which would become one number. A blank may separate thousands only. */
const hasTwoNumbers = (text: string) =>
  /\d\P{Nd}*[\p{L}\p{Sc}]\P{Nd}*\d/u.test(text) || /\d\s+(?!\d{3}(?!\d))\d|[.,]\d*\s+\d/.test(text)

/**
 * "1,234", where the comma isn't the locale's decimal sign, is a thousand and more; with a fourth digit it is a fraction after
 * all. Nothing for what isn't, or not yet, thousands. Indians write "1,50,000", where "1,50," has begun them.
 */
export const readThousands = (keys: string, decimalSeparator: string, groupSize = 3) => {
  const sign = decimalSeparator === '.' ? ',' : '.'
  const typed = readKeypad(keys, decimalSeparator)
  const read = (group: string, point: string, shape: string) =>
    new RegExp(`^[1-9]\\d{0,2}(${shape})$`).test(typed)
      ? typed.replaceAll(group, '').replace(point, '.')
      : undefined
  const whole = `([${sign}]\\d{2,3})*[${sign}]\\d{3}([${decimalSeparator}]\\d*)?`
  const begun = `([${sign}]\\d{${groupSize},3})+[${sign}]\\d{0,2}`
  return (
    read(sign, decimalSeparator, `${whole}|${begun}`) ??
    // With both signs a number is clear, even where the app writes them the other way round.
    read(decimalSeparator, sign, `([${decimalSeparator}]\\d{3})+[${sign}]\\d*`)
  )
}

/**
 * Reads what was typed or pasted, but nothing that a field has to refuse. Keypads have one sign only, so a typed comma and a
 * typed point mean the same; in a text that was pasted either may separate thousands, and nobody guesses with money.
 */
export const readChangedDecimal = (input: string, isTyped: boolean, decimalSeparator: string) => {
  // Nothing but thousands is written "1'000".
  const text = readKeypad(input, decimalSeparator).replace(/(\d)['’](?=\d{3}(?!\d))/g, '$1')
  const hasBothSigns = !isTyped && text.includes('.') && text.includes(',')
  const whole = hasBothSigns ? readThousands(dropNames(text), decimalSeparator) : undefined
  const decimal = whole ?? readTypedDecimal(text)
  const isUnclear =
    hasMultiplier(text) ||
    hasTwoNumbers(text) ||
    /[^\d.-]|.-|\..*\./.test(decimal) ||
    (!decimal && !!input) ||
    (hasThousands(text, decimalSeparator) && !isTyped)
  return isUnclear ? undefined : decimal
}

/** Why a field keeps what it had. */
export type Refusal = { reason: 'unreadable' } | { reason: 'tooFine'; maxDecimals: number }

const refusal = new Subject<Refusal & { shown: string }>()

/** Emits when a field refuses what is no stray key: who has typed or pasted it must not miss that. */
export const amountRefused$ = refusal.asObservable()

/**
 * "5,000" over 5000 differs by one sign as well, but what stood there becomes a fraction; and who goes on after "1.234" with
 * another sign has meant thousands.
 */
const isStrayKey = (text: string, before: string) =>
  text.length === before.length + 1 &&
  countNews(text, before) === 1 &&
  (before.includes('.') ? !/^[1-9]\d{0,2}\.\d{3}\./.test(text) : !/\.\d/.test(text))

/**
 * A stray key does nothing, as anywhere, but a digit that is left out makes another number than the one that was meant: of
 * "110.000" the field may have taken "110,0" by then, so it is told what is `shown` there.
 */
export const tellRefusal = (
  input: string,
  shown: string,
  decimalSeparator: string,
  why: Refusal = { reason: 'unreadable' },
) => {
  const text = readKeypad(input, decimalSeparator).replaceAll(',', '.')
  if (why.reason === 'tooFine' || !isStrayKey(text, shown.replaceAll(',', '.')))
    refusal.next({ ...why, shown })
}

/** Follows what is typed into a field key by key, with the signs that the field doesn't show. */
export const useKeys = () => {
  const last = useRef({ keys: '', shown: '' })
  return {
    /** Nothing for what was pasted, or changed in the middle. */
    follow: (text: string, shown: string) => {
      const { keys, shown: shownThen } = last.current
      const before = text.slice(0, -1)
      if (!/[\p{Nd}.,٫]$/u.test(text)) return undefined
      // Who types fast is ahead of what the field is told to show.
      if (before === keys) return text
      return before === shown ? (shownThen === shown ? keys : shown) + text.slice(-1) : undefined
    },
    keep: (keys: string | undefined, shown: string) => void (last.current = { keys: keys ?? shown, shown }),
  }
}

/** Lets the input of a sum show and take decimals as the user's locale writes them, while its owner knows only the point. */
export const useLocaleNumericInput = (
  value = '',
  onChange?: (value: string) => void,
): [shown: string, onChangeText: (text: string) => void] => {
  const { decimalSeparator: separator, groupSize } = useNumberShape()
  const { follow, keep } = useKeys()
  const shown = value.replaceAll('.', separator)
  const change = (text: string) => {
    const keys = follow(text, shown)
    const decimal =
      (keys && readThousands(keys, separator, groupSize)) ??
      readChangedDecimal(keys ?? text, !!keys, separator)
    if (decimal === undefined) return tellRefusal(text, shown, separator)
    keep(keys, decimal.replaceAll('.', separator))
    onChange?.(decimal)
  }
  return [shown, change]
}
