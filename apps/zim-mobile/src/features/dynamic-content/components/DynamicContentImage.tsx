import { useWindowDimensions, View, type StyleProp, type ViewStyle } from 'react-native'
import { useIllustrations, type IllustrationName } from '@veltra/design/illustrations'

/** The pictures under the names that content gives them. */
const imageMap: Partial<Record<string, IllustrationName>> = {
  files: 'globe',
  warning: 'warning',
  warningTransparent: 'warning',
  info: 'spotCoin',
  globe: 'globe',
  trees: 'approveNewDevice',
  ease: 'spotCoin',
  reachingSun: 'checkMark',
  lock: 'security',
  lockSecurity: 'security',
  lockTransparent: 'verificationUnlock',
  welcome: 'globe',
  veltraScraper: 'spotCoin',
  gripCoins: 'staking',
}

/** As parts of the screen's width. */
const SIZES = { small: 0.31, medium: 0.51, large: 0.85, auto: 1 }
type ImageSize = keyof typeof SIZES

/** Our pictures have no size of their own, so "auto" takes all the width that there is. */
const getImageStyles = (size: ImageSize, screenWidth: number): ViewStyle => ({
  width: screenWidth * (SIZES[size] ?? SIZES.medium),
  maxWidth: '100%',
  aspectRatio: 0.91,
})

interface DynamicContentImageProps {
  image?: string
  size?: ImageSize
  style?: StyleProp<ViewStyle>
}

export const DynamicContentImage = ({
  image = 'warning',
  size = 'medium',
  style,
}: DynamicContentImageProps) => {
  const Picture = useIllustrations()[imageMap[image] ?? 'globe']
  return (
    <View style={[getImageStyles(size, useWindowDimensions().width), style]}>
      <Picture />
    </View>
  )
}
