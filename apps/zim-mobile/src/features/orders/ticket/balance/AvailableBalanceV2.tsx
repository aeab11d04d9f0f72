import type { OrderSide } from '@veltra/api/enumerations'
import type { TradingStats } from '@veltra/api/operations/margin'
import { NumberValue } from '@veltra/framework/NumberValue'
import { useBalanceFormatter } from '@veltra/order-form/useAmountFormatter'
import { AvailableBalance } from './AvailableBalance'

interface AvailableBalanceV2Props {
  base: string
  quote: string
  tradeType: OrderSide
  tradingStats?: TradingStats
}

const findSmaller = (one?: string, other?: string) => {
  if (!one || !other) return undefined
  return new NumberValue(one).lt(other) ? one : other
}

/** What the exchange lets the user spend without margin. */
export const AvailableBalanceV2 = ({
  base,
  quote,
  tradeType,
  tradingStats = {},
}: AvailableBalanceV2Props) => {
  const isSell = tradeType === 'sell'
  const asset = isSell ? base : quote
  const formatter = useBalanceFormatter(asset)
  const balance = isSell
    ? findSmaller(tradingStats.cash_trading_power, tradingStats.cash_balance)
    : findSmaller(tradingStats.cash_trading_power_quote, tradingStats.cash_balance_quote)
  return <AvailableBalance value={balance ? formatter.format(balance) : ''} asset={asset} />
}
