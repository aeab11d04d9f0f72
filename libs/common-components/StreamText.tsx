import { useLayoutEffect, useRef, useState } from 'react'
import { StyleSheet } from 'react-native'
import { distinctUntilChanged, type Observable } from 'rxjs'
import { useTypeStyle } from '@veltra/design/hooks'
import { TEXT_TONE_MAP, TYPE_MAP, type TextTone, type TextType } from '@veltra/design/text/tones'
import { useTheme } from '@veltra/design/theme'
import { useSight, whileSeen } from '@veltra/navigation/sight'
import { LiveText, type LiveTextHandle } from '@veltra/platform/liveText'
import { TextBox } from './skeleton/shapes'

/** Nothing while there is no value to show. */
export type StreamTextValue = { text: string; tone?: TextTone } | undefined

const isSame = (before: StreamTextValue, now: StreamTextValue) =>
  before?.text === now?.text && before?.tone === now?.tone

interface StreamTextProps {
  /** Tells its latest value to a new subscriber at once. */
  value$: Observable<StreamTextValue>
  type?: TextType
  /** In points, of the skeleton that shows while there is no value. */
  placeholderWidth: number
  testID?: string
}

/** A text that follows a stream. Each value is written into the text alone: nothing around it renders. */
export const StreamText = ({ value$, type = 'label1', placeholderWidth, testID }: StreamTextProps) => {
  const theme = useTheme()
  const typeStyle = useTypeStyle(TYPE_MAP[type])
  const isSeen$ = useSight()
  const liveText = useRef<LiveTextHandle>(null)
  const [hasValue, setHasValue] = useState(true)

  // Before the first paint, so that a row that a list uses again never shows the price of another market.
  useLayoutEffect(() => {
    const subscription = value$.pipe(whileSeen(isSeen$), distinctUntilChanged(isSame)).subscribe(value => {
      setHasValue(!!value)
      if (value)
        liveText.current?.setText(value.text, { color: TEXT_TONE_MAP[value.tone ?? 'primary'][theme] })
    })
    return () => subscription.unsubscribe()
  }, [value$, isSeen$, theme, hasValue])

  return hasValue ? (
    <LiveText ref={liveText} text="" style={[styles.text, typeStyle]} testID={testID} />
  ) : (
    <TextBox type={type} width={placeholderWidth} />
  )
}

/** As in all other texts, which this one stands beside. */
const styles = StyleSheet.create({ text: { includeFontPadding: false, textAlignVertical: 'center' } })
