import { useImperativeHandle, useRef } from 'react'
import { Text, type TextInput } from 'react-native'
import type { LiveTextProps } from './liveText'

export type { LiveTextHandle, LiveTextProps, LiveTextStyle } from './liveText'

/** One line of text that changes many times a second, such as a price. */
export const LiveText = ({ ref, text, style, testID }: LiveTextProps) => {
  const element = useRef<Text>(null)
  useImperativeHandle(
    ref,
    () => ({
      setText: (next, nextStyle) => {
        const node = element.current as unknown as HTMLElement | null
        if (!node) return
        // Writing the text node itself spares the browser a new one each time.
        if (node.firstChild) node.firstChild.nodeValue = next
        else node.textContent = next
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
