import type { ReactNode } from 'react'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { ZimTextDuo } from '@veltra/design/text-duo'

interface OrderReviewFieldProps {
  label: string
  value: string
  /** The unit of the value. */
  quoteName?: string
  tone?: 'neutral' | 'negative'
}

export const OrderReviewField = ({ label, value, quoteName, tone = 'neutral' }: OrderReviewFieldProps) => (
  <ReviewRow label={label} tone={tone}>
    {quoteName ? (
      <ZimTextDuo
        type="body2"
        primaryText={value}
        secondaryText={quoteName}
        tone={tone === 'neutral' ? 'primary' : tone}
        useSameColor={tone !== 'neutral'}
      />
    ) : (
      <Text type="body2" tone={tone}>
        {value}
      </Text>
    )}
  </ReviewRow>
)

interface ReviewRowProps {
  label: string
  tone?: 'neutral' | 'negative'
  children: ReactNode
}

export const ReviewRow = ({ label, tone = 'neutral', children }: ReviewRowProps) => (
  <Layout horizontal justify="between" align="center" gap={4} style={ROW}>
    <Layout style={LABEL}>
      <Text type="body2" tone={tone}>
        {label}
      </Text>
    </Layout>
    {children}
  </Layout>
)

const ROW = { marginBottom: 12 }
const LABEL = { flexShrink: 1 }
