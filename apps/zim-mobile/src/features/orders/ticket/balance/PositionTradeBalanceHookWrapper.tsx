import { useSelector } from 'react-redux'
import { useTradeBalanceData } from '@veltra/common-components/polling/useTradeBalanceData'
import { leverageSelector } from '@veltra/order-form/draft/selectors'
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
