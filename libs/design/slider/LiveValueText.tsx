import { useEffect, useRef } from 'react'
import { StyleSheet } from 'react-native'
import { useAnimatedReaction, type SharedValue } from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'
import { LiveText, type LiveTextHandle } from '@veltra/platform/liveText'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import { useTypeStyle } from '../hooks'
import { MAX_FONT_SCALE_IN_FIXED_BOX } from '../text/fontScale'
import type { TypeToken } from '../tokens/typography'

/** A number that moves beside the finger, with the way it is written. */
export type AnimatedText = { value: SharedValue<number>; format: (value: number) => string }

/** Calls back with each new text. The format runs with the app's code, so that it may be any function. */
export const useTextChange = ({ value, format }: AnimatedText, onChange: (text: string) => void) => {
  const write = (next: number) => onChange(format(next))
  useAnimatedReaction(
    () => value.get(),
    next => scheduleOnRN(write, next),
  )
  const writeAgain = useEffectEvent(() => write(value.get()))
  useEffect(() => writeAgain(), [format])
}

/** Each change is written into the text alone: nothing around it renders. */
export const LiveValueText = ({
  text,
  type,
  color,
}: {
  text: AnimatedText
  type: TypeToken
  color: string
}) => {
  const liveText = useRef<LiveTextHandle>(null)
  useTextChange(text, next => liveText.current?.setText(next))
  return (
    <LiveText
      ref={liveText}
      text=""
      maxFontSizeMultiplier={MAX_FONT_SCALE_IN_FIXED_BOX}
      style={[styles.text, useTypeStyle(type), { color }]}
    />
  )
}

const styles = StyleSheet.create({ text: { includeFontPadding: false, textAlignVertical: 'center' } })
