import { createContext, use, type ReactNode } from 'react'
import { usePortfolioSummary } from './usePortfolioSummary'

export const PortfolioSummaryContext = createContext<ReturnType<typeof usePortfolioSummary> | undefined>(
  undefined,
)

/** Shares one subscription to the exchange's figures of the portfolio among all that lies within. */
export const PortfolioSummaryProvider = ({ children }: { children: ReactNode }) => (
  <PortfolioSummaryContext value={usePortfolioSummary()}>{children}</PortfolioSummaryContext>
)

export const usePortfolioSummaryContext = () => {
  const summary = use(PortfolioSummaryContext)
  if (!summary) throw new Error('usePortfolioSummaryContext must be used within a PortfolioSummaryProvider')
  return summary
}
