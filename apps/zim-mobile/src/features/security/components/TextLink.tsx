import { Text } from '@veltra/design/text'

interface TextLinkProps {
  text: string
  onPress: () => void
}

/** Leads on from an explanation. */
export const TextLink = ({ text, onPress }: TextLinkProps) => (
  <Text type="label1" tone="brand" accessibilityRole="link" onPress={onPress}>
    {text}
  </Text>
)
