import { useRef, useState } from 'react'
import {
  readChangedDecimal,
  tellRefusal,
  useDecimalSeparator,
} from '@veltra/app-shared/formatting/localeInput'
import { isValidNumberInput } from '@veltra/app-shared/utils/numbers'
import { NumberValue } from '@veltra/framework/NumberValue'
import { isNumberValueEq } from '../amounts'

const means = (text: string, value: NumberValue | null | undefined) =>
  text && value ? value.eq(text) : !text && !value

const isPasted = (text: string, before: string) => Math.abs(text.length - before.length) > 1

/** "43000.00" is a price of a market that takes one decimal. Of what is typed nothing may get lost without a word. */
const cutEmptyDecimals = (text: string, decimals: number) =>
  isValidNumberInput(text, decimals) ? text : text.replace(/(\.\d*?)0+$/, '$1').replace(/\.$/, '')

const THOUSANDS = /^[1-9]\d*([.,])\d{3}$/
const THOUSANDS_BEGUN = /^[1-9]\d*([.,])0*$/

/** Whether the sign in a text separates thousands: it isn't that of the locale, and so many decimals are none. */
const isGrouped = (shape: RegExp, typed: string, separator: string, decimals: number) => {
  const sign = shape.exec(typed)?.[1]
  return decimals < 3 && sign !== undefined && sign !== separator
}

/**
 * Binds a text field to a decimal. What the user types stays as it was typed ("1.50"), until the decimal becomes another
 * one. What is no number with at most these decimals is refused.
 */
export const useLocaleNumberValueInput = (
  value: NumberValue | null | undefined,
  onChange: (text?: string) => void,
  decimals: number,
): [shown: string, onChangeText: (text: string) => void] => {
  const separator = useDecimalSeparator()
  const [typed, setTyped] = useState('')
  /** The owner may keep a value for the emptied field, such as a zero. The field stays empty until that one changes. */
  const [emptied, setEmptied] = useState<{ kept?: NumberValue | null }>()
  if (emptied && !('kept' in emptied)) setEmptied({ kept: value })
  else if (emptied && !isNumberValueEq(emptied.kept, value)) setEmptied(undefined)
  const lastInput = useRef('')
  /** With the signs and digits that the field doesn't show, and what it then showed. */
  const keys = useRef({ typed: '', shown: '' })
  const plain = emptied || means(typed, value) ? typed : (value?.toString() ?? '')
  const shown = plain.replaceAll('.', separator)

  const take = (next: string, asTyped = next) => {
    keys.current = { typed: asTyped, shown: next.replaceAll('.', separator) }
    setTyped(next)
    setEmptied(next ? undefined : {})
    onChange(next || undefined)
  }
  const change = (text: string) => {
    const goesOn = keys.current.shown === shown && text.slice(0, -1) === shown
    const asTyped = goesOn ? keys.current.typed + text.slice(-1) : text
    if (isGrouped(THOUSANDS, asTyped, separator, decimals) && !isPasted(text, shown)) {
      return take(asTyped.replaceAll(/\D/g, ''))
    }
    const read = readChangedDecimal(text, lastInput.current, separator)?.replace(/^0(?=\d)/, '')
    lastInput.current = text
    const next = read && isPasted(read, plain) ? cutEmptyDecimals(read, decimals) : read
    if (next === undefined || (next && !isValidNumberInput(next, decimals))) {
      keys.current = { typed: asTyped, shown }
      const isTooFine = !!next && isValidNumberInput(next, Infinity)
      if (isTooFine && isGrouped(THOUSANDS_BEGUN, asTyped, separator, decimals)) return
      tellRefusal(
        text,
        shown,
        separator,
        isTooFine ? { reason: 'tooFine', maxDecimals: decimals } : undefined,
      )
      return
    }
    take(next, asTyped)
  }
  return [shown, change]
}

/** For callbacks that keep decimals. */
export const toNumberValue = (text?: string) => (text ? new NumberValue(text) : null)
