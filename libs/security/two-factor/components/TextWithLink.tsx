import { openInAppBrowser } from '@veltra/support/openInAppBrowser'
import type { SitePage } from '@veltra/support/sitePages'
import { Text } from '@veltra/design/text'

interface TextWithLinkProps {
  text: string
  link: string
  page: SitePage
  testID: string
}

/** An explanation that ends with the way to a page about it. */
export const TextWithLink = ({ text, link, page, testID }: TextWithLinkProps) => (
  <Text type="body2" tone="neutral">
    {text}{' '}
    <Text
      type="body2"
      tone="brand"
      accessibilityRole="link"
      testID={testID}
      onPress={() => void openInAppBrowser(page)}
    >
      {link}
    </Text>
  </Text>
)
