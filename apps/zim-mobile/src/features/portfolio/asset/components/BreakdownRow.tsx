import type { ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import { HorizontalInfoRow } from '@veltra/common-components/info-rows'
import { SkeletonLoader } from '@veltra/common-components/skeleton'
import { ZimTextDuo } from '@veltra/design/text-duo'
import { DISPLAY_NULL_NUMBER } from '@veltra/market-data/constants'

interface BreakdownRowProps {
  /** The key of its text, or an element. */
  label: ReactNode
  /** Absent while it can't be told. */
  value?: string
  unit: string
  isLoading?: boolean
}

/** One of the places where the asset sits. */
export const BreakdownRow = ({ label, value, unit, isLoading = false }: BreakdownRowProps) => {
  const { t } = useTranslation()
  return (
    <HorizontalInfoRow
      spacingVertical={2}
      left={typeof label === 'string' ? t(label) : label}
      right={
        isLoading ? (
          <SkeletonLoader.Text type="body2" width={80} />
        ) : (
          <ZimTextDuo
            textAlign="right"
            primaryText={value ?? DISPLAY_NULL_NUMBER}
            secondaryText={value === undefined ? '' : unit}
          />
        )
      }
    />
  )
}
