import { type Ref, useImperativeHandle, useRef } from 'react'
import { type StyleProp, StyleSheet, TextInput, type TextStyle } from 'react-native'

export type LiveTextStyle = Pick<TextStyle, 'color' | 'backgroundColor' | 'opacity'>

export type LiveTextHandle = {
  /** Writes the text at once, without a React render. */
  setText: (text: string, style?: LiveTextStyle) => void
}

export type LiveTextProps = {
  ref?: Ref<LiveTextHandle>
  /** Shown until the first `setText`. */
  text: string
  style?: StyleProp<TextStyle>
  testID?: string
}

/** One line of text that changes many times a second, such as a price. */
export const LiveText = ({ ref, text, style, testID }: LiveTextProps) => {
  const input = useRef<TextInput>(null)
  useImperativeHandle(
    ref,
    () => ({
      setText: (next, nextStyle) =>
        input.current?.setNativeProps({ text: next, ...(nextStyle && { style: nextStyle }) }),
    }),
    [],
  )
  // Of the native texts only an input takes a new text from outside React.
  return (
    <TextInput
      ref={input}
      defaultValue={text}
      editable={false}
      pointerEvents="none"
      accessibilityRole="text"
      underlineColorAndroid="transparent"
      style={[styles.text, style]}
      testID={testID}
    />
  )
}

/** Writes the text of a mounted input whose value React doesn't control. */
export const setInputText = (input: TextInput | null, text: string) => input?.setNativeProps({ text })

const styles = StyleSheet.create({ text: { padding: 0, margin: 0 } })
