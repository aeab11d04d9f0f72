import { useSelector } from 'react-redux'
import { leverageSelector } from '@veltra/orders/form/selectors'
import { useTradeBalanceData } from '@veltra/user-account/tradeVolume/useTradeBalanceData'
import { useTicketMarket } from '../hooks/useTicketMarket'

/** Keeps the margin account up to date while an order uses it, and draws nothing. */
export const PositionTradeBalanceHookWrapper = () => {
  const { quote } = useTicketMarket()
  return useSelector(leverageSelector) ? <TradeBalancePoller asset={quote} /> : null
}

const TradeBalancePoller = ({ asset }: { asset: string }) => {
  useTradeBalanceData('order-form', asset)
  return null
}
