import { useState } from 'react'

/** The text of a search field. It follows `value` and goes on without one. */
export const useSearchInput = ({
  value = '',
  onChange,
}: {
  value?: string
  onChange?: (text: string) => void
}) => {
  const [innerText, setInnerText] = useState(value)
  const [lastValue, setLastValue] = useState(value)
  if (value !== lastValue) {
    setLastValue(value)
    setInnerText(value)
  }
  const handleChange = (text: string) => {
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
