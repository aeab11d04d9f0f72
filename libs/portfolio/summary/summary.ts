import { getExchangeTime } from '@veltra/api/exchangeTime'
import type { PortfolioSummary } from '@veltra/api/operations/tradingRecords'

/** Without the futures wallet. */
export interface PortfolioValues {
  /** In which the exchange has reckoned: the user's own as long as it tells no other. */
  currency?: string
  /** When it has come, in milliseconds by the exchange's clock. */
  time: number
  portfolioValue: number
  spotCashValue: number
  stakedValue: number
  /** Profit and loss of the open margin positions. */
  marginUpnl: number
  parachainValue: number
  nftValue: number
}

export const transformPortfolioSummary = (
  summary?: Partial<PortfolioSummary>,
  currency?: string,
): PortfolioValues => ({
  currency,
  time: getExchangeTime(),
  portfolioValue: Number(summary?.portfolio_value ?? 0),
  spotCashValue: Number(summary?.spot_cash_value ?? 0),
  stakedValue: Number(summary?.staked_value ?? 0),
  marginUpnl: Number(summary?.margin_upnl ?? 0),
  parachainValue: Number(summary?.parachain_value ?? 0),
  nftValue: Number(summary?.nft_value ?? 0),
})
