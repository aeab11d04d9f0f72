import { useSelector } from 'react-redux'
import { activeFuturesInstrumentSelector } from '@veltra/futures/orderForm/selectors'
import { FuturesAvailableMargin } from '@veltra/orders/rows/FuturesAvailableMargin'
import { getOrderDecimals } from '../forms'

/** What the user can put into the order. */
export const AvailableMargin = ({ quote }: { quote: string }) => {
  const { volumeInQuoteDecimals } = getOrderDecimals(useSelector(activeFuturesInstrumentSelector))
  return (
    <FuturesAvailableMargin
      label="CreateFuturesTrade.marginSummary.availableMargin"
      quote={quote}
      numDecimals={volumeInQuoteDecimals}
    />
  )
}
