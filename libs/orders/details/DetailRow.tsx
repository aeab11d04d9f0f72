import type { ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import { ListSummaryItem } from '@veltra/common-components/info-rows'
import { Text, type TextTone } from '@veltra/design/text'
import { ZimTextDuo } from '@veltra/design/text-duo'

interface DetailRowProps {
  /** The key of its text. */
  label: string
  value: ReactNode
  /** Beside an amount. */
  unit?: string
  tone?: TextTone
}

/** One fact of an order, a position or a trade. */
export const DetailRow = ({ label, value, unit, tone }: DetailRowProps) => {
  const { t } = useTranslation()
  const draw = () => {
    if (typeof value !== 'string') return value
    if (unit !== undefined) return <ZimTextDuo primaryText={value} secondaryText={unit} textAlign="right" />
    return (
      <Text type="label1" tone={tone} textAlign="right">
        {value}
      </Text>
    )
  }
  return <ListSummaryItem label={t(label)} value={draw()} />
}
