import { useSelector } from 'react-redux'
import { mayHaveFuturesAccountSelector } from '@veltra/futures/slice/access'
import { portfolioBalanceFuturesHasErrorSelector } from '../balances/errorStates'
import type { FuturesBalance } from './useFuturesBalance'

/** Whether the futures wallet that the caller holds is still to come. */
export const useIsFuturesBalancesLoading = (balance: FuturesBalance | null | undefined) => {
  const mayHaveWallet = useSelector(mayHaveFuturesAccountSelector)
  const hasFailed = useSelector(portfolioBalanceFuturesHasErrorSelector)
  return mayHaveWallet && !hasFailed && !balance
}
