import { useSelector } from 'react-redux'
import { hasNoBalancesSelector } from '@veltra/portfolio/balances/selectors'
import { useBalancesData } from '@veltra/portfolio/hooks/useBalancesData'
import { hasOpenSpotOrdersSelector } from '../openOrders/selectors'

/** There is nothing to trade with, or that can't be told. */
export const useIsOrderButtonDisabled = () => {
  const { isLoading } = useBalancesData()
  const hasNoBalances = useSelector(hasNoBalancesSelector) === true
  const hasOrders = useSelector(hasOpenSpotOrdersSelector)
  return isLoading || (hasNoBalances && !hasOrders)
}
