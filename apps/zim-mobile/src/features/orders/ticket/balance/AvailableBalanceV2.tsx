import type { OrderSide } from '@veltra/api/enumerations'
import type { TradingStats } from '@veltra/api/operations/margin'
import { NumberValue } from '@veltra/framework/NumberValue'
import { AvailableBalance } from './AvailableBalance'

interface AvailableBalanceV2Props {
  base: string
  quote: string
  tradeType: OrderSide
  tradingStats?: TradingStats
}

const findSmaller = (one?: string, other?: string) => {
  if (!one || !other) return ''
  const value = new NumberValue(one)
  return (value.lt(other) ? value : new NumberValue(other)).toString()
}

/** What the exchange lets the user spend without margin. */
export const AvailableBalanceV2 = ({ base, quote, tradeType, tradingStats = {} }: AvailableBalanceV2Props) =>
  tradeType === 'sell' ? (
    <AvailableBalance
      value={findSmaller(tradingStats.cash_trading_power, tradingStats.cash_balance)}
      asset={base}
    />
  ) : (
    <AvailableBalance
      value={findSmaller(tradingStats.cash_trading_power_quote, tradingStats.cash_balance_quote)}
      asset={quote}
    />
  )
