import type { ReactNode } from 'react'
import { HorizontalInfoRow } from '@veltra/common-components/info-rows'
import { SkeletonLoader } from '@veltra/common-components/skeleton'
import { ZimTextDuo, type ZimTextDuoProps } from '@veltra/design/text-duo'

interface FigureRowProps {
  label: ReactNode
  /** Absent while it is still to come. */
  value?: string
  quoteCommonName: string
  /** Colours the whole amount. */
  tone?: ZimTextDuoProps['tone']
}

/** An amount in the user's currency, and what it is. */
export const FigureRow = ({ label, value, quoteCommonName, tone }: FigureRowProps) => (
  <HorizontalInfoRow
    left={label}
    right={
      value === undefined ? (
        <SkeletonLoader.Text type="body2" width={40} />
      ) : (
        <ZimTextDuo
          type="body2"
          textAlign="right"
          primaryText={value}
          secondaryText={quoteCommonName}
          tone={tone}
          useSameColor={!!tone}
        />
      )
    }
  />
)
