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
  const plain = means(typed, value) ? typed : (value?.toString() ?? '')

  const change = (text: string) => {
    const next = normalize(text)
    if (text && !isValidNumberInput(next, decimals)) return
    setTyped(next)
    onChange(next || undefined)
  }
  return [plain.replaceAll('.', separator), change]
}

/** For callbacks that keep decimals. */
export const toNumberValue = (text?: string) => (text ? new NumberValue(text) : null)
