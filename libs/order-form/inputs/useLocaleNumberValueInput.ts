import { useState } from 'react'
import { useLocaleNumericInput } from '@veltra/app-shared/formatting/localeInput'
import { NumberValue } from '@veltra/framework/NumberValue'
import { isNumberValueEq } from '../amounts'

const means = (text: string, value: NumberValue | null | undefined) =>
  text && value ? value.eq(text) : !text && !value

/**
 * Binds a text field to a decimal. What the user types stays as it was typed ("1.50"), until the decimal becomes another
 * one. What is no number with at most these decimals is refused.
 */
export const useLocaleNumberValueInput = (
  value: NumberValue | null | undefined,
  onChange: (text?: string) => void,
  decimals: number,
): [shown: string, onChangeText: (text: string) => void] => {
  const [typed, setTyped] = useState('')
  /** The owner may keep a value for the emptied field, such as a zero. The field stays empty until that one changes. */
  const [emptied, setEmptied] = useState<{ kept?: NumberValue | null }>()
  if (emptied && !('kept' in emptied)) setEmptied({ kept: value })
  else if (emptied && !isNumberValueEq(emptied.kept, value)) setEmptied(undefined)
  const text = emptied || means(typed, value) ? typed : (value?.toString() ?? '')

  const change = (decimal: string) => {
    const next = decimal.replace(/^0(?=\d)/, '')
    setTyped(next)
    setEmptied(next ? undefined : {})
    onChange(next || undefined)
  }
  return useLocaleNumericInput(text, change, decimals)
}

/** For callbacks that keep decimals. */
export const toNumberValue = (text?: string) => (text ? new NumberValue(text) : null)
