import { useImperativeHandle, useRef } from 'react'
import { StyleSheet, type TextInput, type TextStyle } from 'react-native'
import { unstable_createElement as createElement, type ElementProps } from 'react-native-web'
import type { LiveTextProps } from './liveText'

export type { LiveTextHandle, LiveTextProps, LiveTextStyle } from './liveText'

const Line = (props: ElementProps) => createElement('div', props)

/**
 * One line of text that changes many times a second, such as a price. Lists show dozens, so it is an element alone,
 * without all that a text can do.
 */
export const LiveText = ({ ref, text, style, testID }: LiveTextProps) => {
  const element = useRef<HTMLElement>(null)
  useImperativeHandle(
    ref,
    () => ({
      setText: (next, nextStyle) => {
        const node = element.current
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
    <Line ref={element} style={[styles.line, style]} testID={testID}>
      {text}
    </Line>
  )
}

const styles = StyleSheet.create({
  line: { maxWidth: '100%', overflow: 'hidden', textOverflow: 'ellipsis', whiteSpace: 'nowrap' } as TextStyle,
})

/** Writes the text of a mounted input whose value React doesn't control. */
export const setInputText = (input: TextInput | null, text: string) => {
  const element = input as unknown as HTMLInputElement | null
  if (element) element.value = text
}
