import { useState } from 'react'
import { applyMask, type MaskOptions, type MaskType } from '@veltra/design/input/mask'

type TextChange = (text: string) => string

export type InputTextProps = {
  initialValue?: string
  /** The field follows it when it changes. */
  value?: string
  onChangeText?: (text: string) => void
  /** Applied to every text before the field shows and reports it. */
  transformOnChangeText?: TextChange
  maskType?: MaskType
  maskOptions?: MaskOptions
}

const unchanged: TextChange = text => text

/** The text that a field shows. */
export const useInputText = ({
  initialValue = '',
  value,
  onChangeText,
  transformOnChangeText: transform = unchanged,
  maskType,
  maskOptions,
}: InputTextProps) => {
  const [text, setText] = useState(initialValue)
  const [latest, setLatest] = useState<{ value?: string; transform?: TextChange }>({})
  if (latest.value !== value || latest.transform !== transform) {
    setLatest({ value, transform })
    if (typeof value === 'string') setText(transform(value))
  }

  const change = (typed: string) => {
    const next = transform(maskType && maskOptions ? applyMask(typed, maskOptions) : typed)
    setText(next)
    onChangeText?.(next)
  }
  return { text, change, clear: () => setText('') }
}
