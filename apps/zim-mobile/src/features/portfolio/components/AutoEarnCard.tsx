import type { ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import { HorizontalInfoRow, type HorizontalInfoRowProps } from '@veltra/common-components/info-rows'
import { Container } from '@veltra/design/container'
import { ZimTextDuo } from '@veltra/design/text-duo'
import { DISPLAY_NULL_NUMBER } from '@veltra/market-data/constants'
import { PortfolioSectionHeader } from './PortfolioSectionHeader'

/** The card on what earns by itself. */
export const AutoEarnCard = ({ children }: { children: ReactNode }) => (
  <Container paddingSize="md" spacingHorizontal={3} spacingTop={3}>
    <PortfolioSectionHeader noContainer title={useTranslation().t('Portfolio.autoEarn.autoEarn')} />
    {children}
  </Container>
)

type AutoEarnRowProps = Pick<HorizontalInfoRowProps, 'loading' | 'rightTone'> & {
  /** The key of its text. */
  label: string
  /** Absent while it can't be told. */
  value?: string
  /** Beside an amount. */
  unit?: string
}

/** One figure of that card. */
export const AutoEarnRow = ({ label, value = DISPLAY_NULL_NUMBER, unit, ...props }: AutoEarnRowProps) => (
  <HorizontalInfoRow
    {...props}
    spacingBottom={3}
    left={useTranslation().t(label)}
    right={
      unit && value !== DISPLAY_NULL_NUMBER ? (
        <ZimTextDuo textAlign="right" primaryText={value} secondaryText={unit} />
      ) : (
        value
      )
    }
  />
)
