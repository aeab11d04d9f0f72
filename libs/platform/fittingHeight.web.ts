import { useLayoutEffect, type RefObject } from 'react'
import type { TextInput } from 'react-native'

const fit = (field: HTMLElement) => {
  // Else it would never get lower again.
  field.style.height = '0'
  field.style.height = `${field.scrollHeight}px`
}

/** Makes a field as high as the lines in it, where its style alone can't; without lines it is left as it is. */
export const useFittingHeight = (input: RefObject<TextInput | null>, lines: unknown) =>
  useLayoutEffect(() => {
    const field = input.current as unknown as HTMLElement | null
    if (lines === undefined || !field || globalThis.CSS?.supports('field-sizing', 'content')) return
    fit(field)
  }, [input, lines])
