import { useCallback } from 'react'
import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { portfolioChartTypeSelector } from '@veltra/portfolio/balances/selectors'
import type { ChartReading } from '../chart/reading'
import { ReadingText } from './ReadingText'

interface PortfolioNavBarLabelProps {
  balanceLabelKey: string
  /** Shows while a chart of profits and losses is scrubbed. */
  pnlLabelKey?: string
}

/** Says what the figure under it is. */
export const PortfolioNavBarLabel = ({
  balanceLabelKey,
  pnlLabelKey = 'Portfolio.dailyPnl',
}: PortfolioNavBarLabelProps) => {
  const { t } = useTranslation()
  const showsPnl = useSelector(portfolioChartTypeSelector) === 'pnl'
  const read = useCallback(
    ({ isChartActive }: ChartReading) => ({
      text: t(isChartActive && showsPnl ? pnlLabelKey : balanceLabelKey),
      tone: 'neutral' as const,
    }),
    [t, showsPnl, pnlLabelKey, balanceLabelKey],
  )
  return <ReadingText type="label3" read={read} />
}
