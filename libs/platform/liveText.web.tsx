import { useImperativeHandle, useRef } from 'react'
import { Text, type TextInput } from 'react-native'
import type { LiveTextProps } from './liveText'

export const LiveText = ({ ref, text, style, testID }: LiveTextProps) => {
  const element = useRef<Text>(null)
  useImperativeHandle(
    ref,
    () => ({
      setText: (next, nextStyle) => {
        const node = element.current as unknown as HTMLElement | null
        if (!node) return
        node.textContent = next
        if (nextStyle) Object.assign(node.style, nextStyle)
      },
    }),
    [],
  )
  return (
    <Text ref={element} numberOfLines={1} style={style} testID={testID}>
      {text}
    </Text>
  )
}

/** Writes the text of a mounted input whose value React doesn't control. */
export const setInputText = (input: TextInput | null, text: string) => {
  const element = input as unknown as HTMLInputElement | null
  if (element) element.value = text
}
