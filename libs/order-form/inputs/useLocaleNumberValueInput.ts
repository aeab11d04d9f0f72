import { useEffect, useRef, useState } from 'react'
import {
  readChangedDecimal,
  readThousands,
  tellRefusal,
  useKeys,
  useNumberShape,
} from '@veltra/app-shared/formatting/localeInput'
import { isValidNumberInput } from '@veltra/app-shared/utils/numbers'
import { seconds } from '@veltra/app-shared/utils/time'
import { NumberValue } from '@veltra/framework/NumberValue'
import { isNumberValueEq } from '../amounts'

const means = (text: string, value: NumberValue | null | undefined) =>
  text && value ? value.eq(text) : !text && !value

const isPasted = (text: string, before: string) => Math.abs(text.length - before.length) > 1

/** "43000.00" is a price of a market that takes one decimal. Of what is typed nothing may get lost without a word. */
const cutEmptyDecimals = (text: string, decimals: number) =>
  isValidNumberInput(text, decimals) ? text : text.replace(/(\.\d*?)0+$/, '$1').replace(/\.$/, '')

/** "97,50", which another digit may make thousands. */
const THOUSANDS_BEGUN = /^[1-9]\d{0,2}[.,]\d{0,3}$/

/** How long it takes to type what is left of thousands. */
const PAUSE = seconds(1.5)

/**
 * Binds a text field to a decimal. What the user types stays as it was typed ("1.50"), until the decimal becomes another
 * one. What is no number with at most these decimals is refused. A price of many decimals is never in the thousands, but a
 * sum can be.
 */
export const useLocaleNumberValueInput = (
  value: NumberValue | null | undefined,
  onChange: (text?: string) => void,
  decimals: number,
  isSum = false,
): [shown: string, onChangeText: (text: string) => void] => {
  const { decimalSeparator: separator, groupSize } = useNumberShape()
  const [typed, setTyped] = useState('')
  /** The owner may keep a value for the emptied field, such as a zero. The field stays empty until that one changes. */
  const [emptied, setEmptied] = useState<{ kept?: NumberValue | null }>()
  if (emptied && !('kept' in emptied)) setEmptied({ kept: value })
  else if (emptied && !isNumberValueEq(emptied.kept, value)) setEmptied(undefined)
  const { follow, keep } = useKeys()
  const refusal = useRef<ReturnType<typeof setTimeout>>(undefined)
  useEffect(() => () => clearTimeout(refusal.current), [])
  const plain = emptied || means(typed, value) ? typed : (value?.toString() ?? '')
  const shown = plain.replaceAll('.', separator)

  const change = (text: string) => {
    clearTimeout(refusal.current)
    const keys = follow(text, shown)
    const thousands = keys && (isSum || decimals < 3) ? readThousands(keys, separator, groupSize) : undefined
    const read = thousands ?? readChangedDecimal(keys ?? text, !!keys, separator)?.replace(/^0(?=\d)/, '')
    const next = read && isPasted(read, plain) ? cutEmptyDecimals(read, decimals) : read
    if (next === undefined || (next && !isValidNumberInput(next, decimals))) {
      const isTooFine = !!next && isValidNumberInput(next, Infinity)
      const tell = () =>
        tellRefusal(
          text,
          shown,
          separator,
          isTooFine ? { reason: 'tooFine', maxDecimals: decimals } : undefined,
        )
      if (!isTooFine || !keys || !THOUSANDS_BEGUN.test(keys)) return tell()
      keep(keys, shown)
      refusal.current = setTimeout(() => {
        // What comes next goes on from what the field shows.
        keep(undefined, shown)
        tell()
      }, PAUSE)
      return
    }
    keep(keys, next.replaceAll('.', separator))
    setTyped(next)
    setEmptied(next ? undefined : {})
    onChange(next || undefined)
  }
  return [shown, change]
}

/** For callbacks that keep decimals. */
export const toNumberValue = (text?: string) => (text ? new NumberValue(text) : null)
