import { useState } from 'react'
import { useDecimalSeparator } from '@veltra/app-shared/formatting'
import { isValidNumberInput } from '@veltra/app-shared/utils/numbers'
import { NumberValue } from '@veltra/framework/NumberValue'

/** What the user typed in any locale, as a decimal with a point. */
const normalize = (text: string) => {
  const typed = text.replace(/[^\d.,-]/g, '').replaceAll(',', '.')
  return typed === '.' ? '0.' : typed.replace(/^0(?=\d)/, '')
}

const means = (text: string, value: NumberValue | null | undefined) =>
  text && value ? value.eq(text) : !text && !value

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
 * Binds a text field to a decimal. What the user types stays as it was typed ("1.50"), until the decimal becomes another
 * one. What is no number with at most these decimals is refused. Keypads have one sign only, so a typed comma and a typed
 * point mean the same; in a text that was pasted either may separate thousands, and nobody guesses with money.
 */
export const useLocaleNumberValueInput = (
  value: NumberValue | null | undefined,
  onChange: (text?: string) => void,
  decimals: number,
): [shown: string, onChangeText: (text: string) => void] => {
  const separator = useDecimalSeparator()
  const [typed, setTyped] = useState('')
  const plain = means(typed, value) ? typed : (value?.toString() ?? '')
  const shown = plain.replaceAll('.', separator)

  const change = (text: string) => {
    if (hasExponent(text)) return
    if (hasThousands(text, separator) && arrivedInOneGo(text.replaceAll(',', '.'), plain)) return
    const next = normalize(text)
    if (text && !isValidNumberInput(next, decimals)) return
    setTyped(next)
    onChange(next || undefined)
  }
  return [shown, change]
}

/** For callbacks that keep decimals. */
export const toNumberValue = (text?: string) => (text ? new NumberValue(text) : null)
