import type { ReactNode } from 'react'
import { ListSummaryItem } from '@veltra/common-components/info-rows'
import { SkeletonLoader } from '@veltra/common-components/skeleton'
import { Container } from '@veltra/design/container'
import { Text, type TextTone } from '@veltra/design/text'
import { ZimTextDuo } from '@veltra/design/text-duo'

export interface SummaryRow {
  label: string
  /** None while it loads. */
  value?: ReactNode
  tone?: TextTone
  skeletonWidth?: number
}

interface SummaryCardProps {
  label: string
  amount?: string
  currency: string
  rows: readonly SummaryRow[]
}

/** What an account has to trade with, and how its positions stand. */
export const SummaryCard = ({ label, amount, currency, rows }: SummaryCardProps) => (
  <Container paddingSize="md">
    <Text type="label1" tone="neutral">
      {label}
    </Text>
    {amount === undefined ? (
      <SkeletonLoader.Text type="heading2" width={200} spacingBottom={5} />
    ) : (
      <ZimTextDuo type="heading2" primaryText={amount} secondaryText={currency} spacingBottom={5} />
    )}
    {rows.map(({ label: rowLabel, value, tone = 'primary', skeletonWidth = 120 }, index) => (
      <ListSummaryItem
        key={rowLabel}
        label={rowLabel}
        isLast={index === rows.length - 1}
        value={
          value === undefined ? (
            <SkeletonLoader.Text width={skeletonWidth} />
          ) : typeof value === 'string' ? (
            <Text type="label1" tone={tone} textAlign="right">
              {value}
            </Text>
          ) : (
            value
          )
        }
      />
    ))}
  </Container>
)
