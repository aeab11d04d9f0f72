import type { ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import { HorizontalInfoRow } from '@veltra/common-components/info-rows'
import { ZimTextDuo } from '@veltra/design/text-duo'

interface InfoRowProps {
  /** The key of its text. */
  label: string
  value: ReactNode
  /** Beside an amount. */
  unit?: string
}

/** One fact of an entry. */
export const InfoRow = ({ label, value, unit }: InfoRowProps) => (
  <HorizontalInfoRow
    left={useTranslation().t(label)}
    right={
      unit && typeof value === 'string' ? (
        <ZimTextDuo textAlign="right" primaryText={value} secondaryText={unit} />
      ) : (
        value
      )
    }
  />
)
