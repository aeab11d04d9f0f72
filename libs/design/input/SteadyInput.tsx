import { useImperativeHandle, useLayoutEffect, useRef, useState, type Ref } from 'react'
import { TextInput, type TextInputProps, type TextStyle } from 'react-native'
import { isForwardDeletion, placeCaret, readCaret, type TextChange } from '@veltra/platform/caret'
import { useFittingHeight } from '@veltra/platform/fittingHeight'
import { hasScreenKeyboard } from '@veltra/platform/keyboard'
import { setInputText } from '@veltra/platform/liveText'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import { completeDeletion, followCaret, transformTyping, type TextTransform, type Typing } from './typing'

export type SteadyInputProps = TextInputProps & {
  ref?: Ref<TextInput>
  /** Makes of each typed text what the field shows and reports. */
  transform?: TextTransform
}

/** Web pages and address books put them into what people copy, and nobody sees what is wrong with it then. */
const INVISIBLE = /[\u00ad\u200b\u200e\u200f\u202a-\u202e\u2060\u2066-\u2069\ufeff]/g

const dropInvisible: TextTransform = text => text.replace(INVISIBLE, '')

/**
 * The platform's text input. Its caret stays where the user writes, also when the field shows another text than the one
 * that was typed: a transformed one, or what the caller makes of it.
 */
export const SteadyInput = ({
  ref,
  value,
  transform = dropInvisible,
  multiline,
  submitBehavior,
  style,
  onChange,
  onChangeText,
  ...props
}: SteadyInputProps) => {
  const input = useRef<TextInput>(null)
  useImperativeHandle(ref, () => input.current as TextInput)
  const [change, setChange] = useState<{ typed: string; result: Typing }>()

  const handleChange = (event: TextChange) => {
    const typing = { text: event.nativeEvent.text, caret: readCaret(event) }
    const before = value ?? change?.result.text ?? props.defaultValue ?? ''
    const isForward = isForwardDeletion(event)
    const result = transformTyping(completeDeletion(typing, { before, isForward, transform }), transform)
    setChange({ typed: typing.text, result })
    onChange?.(event)
    onChangeText?.(result.text)
  }

  const settle = useEffectEvent(() => {
    if (!change) return
    const shown = value ?? change.result.text
    if (shown === change.typed) return
    setInputText(input.current, shown)
    placeCaret(input.current, followCaret(change.result, shown))
  })
  useLayoutEffect(() => settle(), [change])
  useFittingHeight(input, multiline ? (value ?? change ?? '') : undefined)

  return (
    <TextInput
      {...props}
      ref={input}
      value={value}
      multiline={multiline}
      submitBehavior={submitBehavior}
      // Browsers know only this. Where there is no keyboard to close, whoever corrects a refused text goes on typing.
      blurOnSubmit={submitBehavior ? submitBehavior === 'blurAndSubmit' : hasScreenKeyboard() && !multiline}
      onChange={handleChange}
      style={[style, multiline && GROWING]}
    />
  )
}

/** Browsers give several lines a fixed height otherwise. Older ones don't know it. */
const GROWING = { fieldSizing: 'content' } as TextStyle
