import { Dimensions, StyleSheet, Text, View, type StyleProp, type TextStyle } from 'react-native'
import { Foundation } from '@veltra/design/Foundation'
import { isAndroid } from '@veltra/platform/os'
import { NativeAnimatedTextUpdate, type NativeAnimatedTextUpdateProps } from './NativeAnimatedTextUpdate'

const { color, spacing } = Foundation

const NARROW_WINDOW = 360
const SIDE_ROOM = spacing[Dimensions.get('window').width <= NARROW_WINDOW ? 3 : 5]

/** Room on the sides that the text can grow to while it changes. */
const ROOM = {
  left: { paddingRight: SIDE_ROOM },
  center: { paddingHorizontal: spacing[3] },
  right: { paddingLeft: SIDE_ROOM },
}

export type AnimatedTextUpdateProps = Omit<NativeAnimatedTextUpdateProps, 'style' | 'children'> & {
  style?: StyleProp<TextStyle>
}

export const AnimatedTextUpdate = ({ style, text, align, ...animation }: AnimatedTextUpdateProps) => {
  const flatStyle = StyleSheet.flatten([styles.clipping, styles.text, style])
  const animatedText = (
    <NativeAnimatedTextUpdate {...animation} text={text} align={align} style={flatStyle}>
      <View style={ROOM[align ?? 'left']}>
        <Text numberOfLines={1} style={[flatStyle, styles.invisible]}>
          {text}
        </Text>
      </View>
    </NativeAnimatedTextUpdate>
  )
  return isAndroid ? <View style={styles.clipping}>{animatedText}</View> : animatedText
}

const styles = StyleSheet.create({
  clipping: { overflow: 'hidden' },
  // As in all other texts, which this one stands beside.
  text: { includeFontPadding: false, textAlignVertical: 'center' },
  invisible: { color: color.transparent, backgroundColor: color.transparent },
})
