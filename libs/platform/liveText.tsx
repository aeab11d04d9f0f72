import { type Ref, useImperativeHandle, useState } from 'react'
import { type StyleProp, Text, type TextInput, type TextStyle } from 'react-native'

export type LiveTextStyle = Pick<TextStyle, 'color' | 'backgroundColor' | 'opacity'>

export type LiveTextHandle = {
  /** Writes the text without a render of what holds it. */
  setText: (text: string, style?: LiveTextStyle) => void
}

export type LiveTextProps = {
  ref?: Ref<LiveTextHandle>
  /** Shown until the first `setText`. */
  text: string
  style?: StyleProp<TextStyle>
  /** How far it grows with the phone's font size. */
  maxFontSizeMultiplier?: number
  testID?: string
}

/** One line of text that changes many times a second, such as a price. */
export const LiveText = ({ ref, text, style, maxFontSizeMultiplier, testID }: LiveTextProps) => {
  // Phones draw all texts that change in one go as one update. Written past React, each would update the whole screen.
  const [live, setLive] = useState<{ text: string; style?: LiveTextStyle }>({ text })
  useImperativeHandle(
    ref,
    () => ({
      setText: (next, nextStyle) => setLive(previous => ({ text: next, style: nextStyle ?? previous.style })),
    }),
    [],
  )
  return (
    <Text
      numberOfLines={1}
      maxFontSizeMultiplier={maxFontSizeMultiplier}
      style={[style, live.style]}
      testID={testID}
    >
      {live.text}
    </Text>
  )
}

/** Writes the text of a mounted input whose value React doesn't control. */
export const setInputText = (input: TextInput | null, text: string) => input?.setNativeProps({ text })
