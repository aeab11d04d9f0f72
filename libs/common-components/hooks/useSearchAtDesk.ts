import { useRef, type RefObject } from 'react'
import type { InputRef } from '@veltra/design/input'
import { hasScreenKeyboard } from '@veltra/platform/keyboard'
import { useAutofocusAfterNavigationFocused } from './useAutofocusAfterNavigationFocused'

const NO_FIELD: RefObject<null> = { current: null }

/** Gives the field above a list, in which whoever sits at a desk can type at once. A phone's keyboard would cover the list. */
export const useSearchAtDesk = () => {
  const field = useRef<InputRef>(null)
  useAutofocusAfterNavigationFocused(hasScreenKeyboard() ? NO_FIELD : field)
  return field
}
