import type { TimePeriod } from '../markets/timePeriods'

/** A market over a period: a pair by its codes, or a future by its symbol. */
export interface MarketPeriod {
  base?: string
  quote?: string
  futuresSymbol?: string
  period: TimePeriod
}

export const keyOf = ({ base, quote, futuresSymbol, period }: MarketPeriod) =>
  `${futuresSymbol ?? `${base}/${quote}`} ${period}`
