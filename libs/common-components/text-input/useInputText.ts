import { useState } from 'react'
import { applyMask, type MaskOptions, type MaskType } from '@veltra/design/input/mask'
import type { TextTransform } from '@veltra/design/input/typing'

export type InputTextProps = {
  initialValue?: string
  /** The field follows it when it changes. */
  value?: string
  onChangeText?: (text: string) => void
  /** Applied to every text before the field shows and reports it. */
  transformOnChangeText?: TextTransform
  maskType?: MaskType
  maskOptions?: MaskOptions
}

const unchanged: TextTransform = text => text

/** The text that a field shows, and what the field makes of each text that is typed. */
export const useInputText = ({
  initialValue = '',
  value,
  onChangeText,
  transformOnChangeText = unchanged,
  maskType,
  maskOptions,
}: InputTextProps) => {
  const [text, setText] = useState(initialValue)
  const [latest, setLatest] = useState<{ value?: string; transform?: TextTransform }>({})
  if (latest.value !== value || latest.transform !== transformOnChangeText) {
    setLatest({ value, transform: transformOnChangeText })
    if (typeof value === 'string') setText(transformOnChangeText(value))
  }

  const transform: TextTransform = typed =>
    transformOnChangeText(maskType && maskOptions ? applyMask(typed, maskOptions) : typed)
  const change = (next: string) => {
    setText(next)
    onChangeText?.(next)
  }
  return { text, transform, change, clear: () => setText('') }
}
