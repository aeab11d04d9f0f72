import { useState } from 'react'
import type { TextInputProps } from 'react-native'

type KeyPress = Parameters<NonNullable<TextInputProps['onKeyPress']>>[0]

/** Lets the keys of a keyboard choose from the options: the arrows move, Enter takes, Escape closes. */
export const useActiveOption = <Option>(
  options: readonly Option[],
  onChoose: (option: Option) => void,
  onClose: () => void,
) => {
  const [active, setActive] = useState<{ options: readonly Option[]; index: number }>()
  // Other options came with the next letter.
  const index = active?.options === options ? active.index : -1
  const moveTo = (next: number) =>
    setActive({ options, index: Math.min(Math.max(next, 0), options.length - 1) })

  const onKeyPress = (event: KeyPress) => {
    const { key } = event.nativeEvent
    const option = options[index]
    if (key === 'ArrowDown') moveTo(index + 1)
    else if (key === 'ArrowUp') moveTo(index - 1)
    else if (key === 'Enter' && option) onChoose(option)
    else if (key === 'Escape') onClose()
    else return
    event.preventDefault()
  }
  return { activeIndex: index, onKeyPress }
}
