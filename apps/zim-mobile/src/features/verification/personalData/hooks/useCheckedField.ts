import { useState } from 'react'

/** Says what is wrong with a field once the user has left it, not while they are typing. */
export const useCheckedField = (value: string, error: string | undefined) => {
  const [isFocused, setIsFocused] = useState(false)
  return {
    value,
    error: value && !isFocused ? error : undefined,
    onFocus: () => setIsFocused(true),
    onBlur: () => setIsFocused(false),
  }
}
