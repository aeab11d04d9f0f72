import type { ReactNode } from 'react'
import { PayPalSvg } from '@veltra/common-components/brand-marks'
import { Layout } from '@veltra/design/layout'
import { LoadingSpinner } from '@veltra/design/loading/LoadingSpinner'
import { Screen } from '@veltra/design/screen'
import { Text } from '@veltra/design/text'

interface LinkingViewProps {
  /** The bar at the top. */
  header: ReactNode
  heading: string
  description?: string
  footer: ReactNode
}

/** A step on the way to a linked account. */
export const LinkingView = ({ header, heading, description, footer }: LinkingViewProps) => (
  <Screen scrollable header={header} footer={footer}>
    <Screen.ScrollView contentContainerStyle={{ flexGrow: 1 }}>
      <Layout grow justify="center" align="center" gap={5} spacingHorizontal={6}>
        <PayPalSvg size={56} />
        <Text type="heading4" textAlign="center" accessibilityRole="header">
          {heading}
        </Text>
        {!!description && (
          <Text tone="neutral" textAlign="center">
            {description}
          </Text>
        )}
      </Layout>
    </Screen.ScrollView>
  </Screen>
)

export const Waiting = ({ text }: { text: string }) => (
  <Layout align="center" gap={3} role="status">
    <LoadingSpinner />
    <Text type="body2" tone="neutral">
      {text}
    </Text>
  </Layout>
)
