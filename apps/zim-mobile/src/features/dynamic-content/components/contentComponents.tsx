import type { ComponentProps, ElementType, ReactNode } from 'react'
import { useWindowDimensions, View, type StyleProp, type ViewStyle } from 'react-native'
import { useOpenSupportPressHandler } from '@veltra/support/useOpenSupportPressHandler'
import { Label } from '@veltra/common-components/legacy/Label'
import { Card } from '@veltra/design/card'
import { useIllustrations, type IllustrationName } from '@veltra/design/illustrations'
import { Layout } from '@veltra/design/layout'
import { Typography } from '@veltra/design/palette'
import { openLink } from '@veltra/platform/links'
import { isExternalUrlValid } from '../state/isExternalUrlValid'

type LabelProps = ComponentProps<typeof Label>

interface ThemedLabelProps extends Omit<LabelProps, 'type'> {
  type?: string
  marginTop?: number
  marginBottom?: number
  marginLeft?: number
  marginRight?: number
}

const ThemedLabel = ({
  type = 'body1',
  marginTop,
  marginBottom,
  marginLeft,
  marginRight,
  ...props
}: ThemedLabelProps) => (
  <Label
    style={{ marginTop, marginBottom, marginLeft, marginRight }}
    // Content names headings too, in words of its own.
    type={
      type in Typography ? (type as LabelProps['type']) : type.startsWith('callout') ? 'headline2' : 'body1'
    }
    {...props}
  />
)

const ExternalLinkTextButton = ({ link, ...props }: ThemedLabelProps & { link: string }) => (
  <ThemedLabel
    color="textLink"
    accessibilityRole="link"
    onPress={() => void (isExternalUrlValid(link) && openLink(link))}
    {...props}
  />
)

const OpenSupportTextButton = (props: ThemedLabelProps) => {
  const { handlePress } = useOpenSupportPressHandler()
  return <ThemedLabel color="textLink" accessibilityRole="link" onPress={handlePress} {...props} />
}

const PICTURES: Partial<Record<string, IllustrationName>> = {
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

interface DynamicContentImageProps {
  image?: string
  size?: keyof typeof SIZES
  style?: StyleProp<ViewStyle>
}

const DynamicContentImage = ({ image = 'warning', size = 'medium', style }: DynamicContentImageProps) => {
  const Picture = useIllustrations()[PICTURES[image] ?? 'globe']
  const width = useWindowDimensions().width * SIZES[size]
  return (
    <View style={[{ width, maxWidth: '100%', aspectRatio: 0.91 }, style]}>
      <Picture />
    </View>
  )
}

const Row = (props: ComponentProps<typeof Layout>) => <Layout horizontal {...props} />

/** What content of the exchange can be made of. The exchange answers for their props. */
export const CONTENT_COMPONENTS = new Map<string, ElementType>(
  Object.entries({
    Card,
    Column: Layout,
    Label: ThemedLabel,
    Row,
    Fragment: ({ children }: { children?: ReactNode }) => children,
    OpenSupportTextButton,
    ExternalLinkTextButton,
    View,
    Image: DynamicContentImage,
  }),
)
