import { useState } from 'react'

/** The text of a search field. It follows `value` and goes on without one. */
export const useSearchInput = ({
  value = '',
  onChange,
  clean = text => text,
}: {
  value?: string
  onChange?: (text: string) => void
  /** Takes out of what was typed what nobody can search for. */
  clean?: (text: string) => string
}) => {
  const [innerText, setInnerText] = useState(value)
  const [lastValue, setLastValue] = useState(value)
  if (value !== lastValue) {
    setLastValue(value)
    setInnerText(value)
  }
  const handleChange = (typed: string) => {
    const text = clean(typed)
    setInnerText(text)
    onChange?.(text)
  }
  return {
    innerText,
    handleChange,
    isClearButtonVisible: innerText !== '',
    handleClear: () => handleChange(''),
  }
}
