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

type FieldTextOptions = {
  ref?: Ref<InputRef>
  value?: string
  /** Of a field whose text nobody keeps. */
  defaultValue?: string
  placeholder?: string
  isFocused: boolean
}

/** Keeps the text of a field, its label and its handle in step, whether the text comes by a render or past it. */
export const useFieldText = ({ ref, value, defaultValue, placeholder, isFocused }: FieldTextOptions) => {
  const input = useRef<TextInput>(null)
  const label = useRef<FloatingLabelHandle>(null)
  const given = useRef(value ?? '')
  /** Shows in place of `value` until there is another one, or until the user types. */
  const written = useRef<string>(undefined)
  const hasText = useRef(!!(value ?? defaultValue))

  const moveLabel = () => label.current?.setRaised(isFocused || hasText.current || !!placeholder)

  const write = (text: string) => {
    written.current = text
    setInputText(input.current, text)
  }

  useLayoutEffect(() => {
    if (value === undefined) return
    given.current = value
    written.current = undefined
    hasText.current = !!value
  }, [value])

  useLayoutEffect(() => {
    // React has just restored the `value` that it knows.
    if (written.current !== undefined) setInputText(input.current, written.current)
    moveLabel()
  })

  useImperativeHandle(ref, () => ({
    focus: () => input.current?.focus(),
    blur: () => input.current?.blur(),
    clear: () => write(''),
    getValue: () => given.current,
    setNativeProps: ({ text = '' }) => {
      given.current = text
      hasText.current = !!text
      write(text)
      moveLabel()
    },
  }))

  const noteTyping = (text: string) => {
    written.current = undefined
    // The caller may refuse what was typed.
    hasText.current = !!(value ?? text)
  }

  return { input, label, noteTyping }
}
