import type { ReactNode } from 'react'
import { Layout } from '@veltra/design/layout'
import type { Sum } from '@veltra/framework/sum'
import type { PortfolioSource } from '@veltra/portfolio/hooks/totalPortfolioBalance'
import { useShownTotal } from '@veltra/portfolio/hooks/useShownTotal'
import { PortfolioValueWarning } from '@veltra/portfolio/PortfolioValueWarning'
import { PortfolioBalanceChange } from './PortfolioBalanceChange'
import { PortfolioPercentChange } from './PortfolioPercentChange'

interface PageValueProps {
  /** Says what the value is. */
  label: ReactNode
  value: Sum<PortfolioSource>
  warning: keyof typeof PortfolioValueWarning
}

/** What the page of one part of the portfolio is about, above its chart. */
export const PageValue = ({ label, value, warning }: PageValueProps) => {
  const Warning = PortfolioValueWarning[warning]
  const { balance, isLoading, hasError } = useShownTotal(value)
  return (
    <Layout spacingHorizontal={5}>
      {label}
      <PortfolioBalanceChange noScrollFontSize balance={balance} isLoading={isLoading} />
      <PortfolioPercentChange isLoading={isLoading} hasError={hasError || value.lacks.length > 0} />
      <Warning value={value} spacingTop={2} />
    </Layout>
  )
}

/** The same for the chart, which ends with it. */
export const toChartProps = ({ value, lacks, isLoading }: Sum<string>) => ({
  isLoading,
  balance: value,
  lastPointBalance: lacks.length > 0 ? null : value,
})
