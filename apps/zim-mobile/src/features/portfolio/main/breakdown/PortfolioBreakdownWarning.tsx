import type { ReactNode } from 'react'
import { LabelWithTooltip } from '@veltra/common-components/label-with-tooltip'
import { Warning } from '@veltra/design/icons/Warning'
import { Layout } from '@veltra/design/layout'
import { getFigureStatus, type Figure } from '@veltra/framework/sum'
import { DISPLAY_NULL_NUMBER } from '@veltra/market-data/constants'
import { AmountText } from './AmountText'

interface BreakdownWarningProps {
  /** What was last known; absent where nothing is. */
  children?: ReactNode
}

/** Marks a part of the portfolio that could not be loaded. */
const createWarning =
  (part: string) =>
  ({ children }: BreakdownWarningProps) => (
    <Layout horizontal align="center">
      {children}
      <LabelWithTooltip
        Icon={Warning}
        labelText={children ? undefined : DISPLAY_NULL_NUMBER}
        tooltipText={`Portfolio.errors.${children ? 'outdatedWarning' : 'breakdownIssueWarning'}`}
        start="right"
        openTooltipEvent={`Portfolio screen - ${part} breakdown unavailable pressed`}
      />
    </Layout>
  )

export const PortfolioBreakdownWarning = {
  Spot: createWarning('Spot'),
  Margin: createWarning('Margin'),
  Futures: createWarning('Futures'),
  Earn: createWarning('Earn'),
  Parachains: createWarning('Parachains'),
  NFT: createWarning('NFT'),
}

interface FigureTextProps {
  figure: Figure
  part: keyof typeof PortfolioBreakdownWarning
}

/** What a part of the portfolio is worth, marked when that may be wrong. */
export const FigureText = ({ figure, part }: FigureTextProps) => {
  const MarkedText = PortfolioBreakdownWarning[part]
  switch (getFigureStatus(figure)) {
    case 'missing':
      return <MarkedText />
    case 'outdated':
      return (
        <MarkedText>
          <AmountText value={figure.value} />
        </MarkedText>
      )
    default:
      return <AmountText value={figure.value} />
  }
}
