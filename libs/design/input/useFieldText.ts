import { useImperativeHandle, useLayoutEffect, useRef, type Ref } from 'react'
import type { TextInput } from 'react-native'
import { setInputText } from '@veltra/platform/liveText'
import type { FloatingLabelHandle } from './labelPlaces'

/** Drives a field without a render. */
export type InputRef = {
  focus: () => void
  blur: () => void
  /** Empties only what the field shows. */
  clear: () => void
  /** The text last given as `value` or to `setNativeProps`. */
  getValue: () => string
  setNativeProps: (props: { text?: string }) => void
}

type FieldTextOptions = { ref?: Ref<InputRef>; value?: string; placeholder?: string; isFocused: boolean }

/** Keeps the text of a field, its label and its handle in step, whether the text comes by a render or past it. */
export const useFieldText = ({ ref, value, placeholder, isFocused }: FieldTextOptions) => {
  const input = useRef<TextInput>(null)
  const label = useRef<FloatingLabelHandle>(null)
  const given = useRef({ text: value ?? '', isWritten: false })
  const hasText = useRef(!!value)

  const moveLabel = () => label.current?.setRaised(isFocused || hasText.current || !!placeholder)

  useLayoutEffect(() => {
    given.current = { text: value ?? '', isWritten: false }
    hasText.current = !!value
  }, [value])

  useLayoutEffect(() => {
    // React has just restored the `value` that it knows.
    if (given.current.isWritten) setInputText(input.current, given.current.text)
    moveLabel()
  })

  useImperativeHandle(ref, () => ({
    focus: () => input.current?.focus(),
    blur: () => input.current?.blur(),
    clear: () => input.current?.clear(),
    getValue: () => given.current.text,
    setNativeProps: ({ text = '' }) => {
      given.current = { text, isWritten: true }
      hasText.current = !!text
      setInputText(input.current, text)
      moveLabel()
    },
  }))

  const noteTyping = (text: string) => {
    given.current.isWritten = false
    hasText.current = !!text
  }

  return { input, label, noteTyping }
}
