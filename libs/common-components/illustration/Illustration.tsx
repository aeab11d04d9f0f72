import {
  Dimensions,
  StyleSheet,
  useWindowDimensions,
  View,
  type StyleProp,
  type ViewStyle,
} from 'react-native'
import { useSpacingStyle } from '@veltra/design/hooks'
import { useIllustrations, type IllustrationName } from '@veltra/design/illustrations'
import type { SpacingProps } from '@veltra/design/styleUtils'

/** Of the widest phone, in points. The window of a browser can be wider than the app in it. */
const MAX_SCREEN_WIDTH = 430

/** In a low window, the text below a picture has to be in sight. */
const MAX_SHARE_OF_HEIGHT = 0.35

const screenWidth = Math.min(Dimensions.get('screen').width, MAX_SCREEN_WIDTH)

const CONTEXTS = StyleSheet.create({
  screen: { height: Math.round((screenWidth / 2) * 1.1) },
  'bottom-sheet': { height: 180 },
  /** Hangs over the corner of a card. */
  'card-image-background': { position: 'absolute', top: -50, right: -40, height: 200 },
})

export type IllustrationContext = keyof typeof CONTEXTS

export type IllustrationProps = SpacingProps & {
  name: IllustrationName
  /** Where it stands, which decides on its size. */
  context?: IllustrationContext
  style?: StyleProp<ViewStyle>
}

export const Illustration = ({ name, context = 'screen', style, ...props }: IllustrationProps) => {
  const { spacingStyle } = useSpacingStyle(props)
  const Picture = useIllustrations()[name]
  const maxHeight = useWindowDimensions().height * MAX_SHARE_OF_HEIGHT
  return (
    <View
      style={[
        spacingStyle,
        styles.square,
        CONTEXTS[context],
        context !== 'card-image-background' && { maxHeight },
        style,
      ]}
    >
      {Picture && <Picture />}
    </View>
  )
}

const styles = StyleSheet.create({ square: { alignSelf: 'center', aspectRatio: 1, maxWidth: '100%' } })
