import type { Store, UnknownAction } from 'redux'
import { BalancesActions, OpenOrdersActions } from '@veltra/api/apiSlice'
import { getNftWallet } from '@veltra/api/operations/wallet'
import { queryClient } from '@veltra/api/queryClient'
import { earnListAllocations, earnListStrategies } from '@veltra/earn/actions'
import type { RootState } from '@veltra/framework/state'
import { getFuturesAccount } from '@veltra/futures/slice/actions'
import { pollBundledPositions } from '@veltra/margin/positions/actions'
import { loadTickers } from '@veltra/market-data/tickers/actions'
import { loadAccountSettings } from '@veltra/user-account/actions'
import { accountSettingsLoadedSelector } from '@veltra/user-account/identity'
import { havePricesFailedSelector } from './balances/errorStates'
import type { PortfolioSource } from './hooks/totalPortfolioBalance'

/** What brings each part that the store holds. */
const LOADS: Record<Exclude<PortfolioSource, 'nft'>, (state: RootState) => readonly UnknownAction[]> = {
  // What is free of a balance depends on the open orders.
  spot: () => [BalancesActions.fetchDirect(), OpenOrdersActions.fetchDirect()],
  margin: () => [pollBundledPositions()],
  // The venue is entered by itself once there is an account.
  futures: state => [accountSettingsLoadedSelector(state) ? getFuturesAccount() : loadAccountSettings()],
  earn: () => [earnListStrategies(), earnListAllocations()],
}

/** Loads parts of the portfolio anew, and the prices without which none has a value. */
export const reloadPortfolio = async (
  { getState, dispatch }: Pick<Store<RootState>, 'getState' | 'dispatch'>,
  sources: readonly PortfolioSource[],
) => {
  if (havePricesFailedSelector(getState())) dispatch(loadTickers())
  for (const source of sources) {
    if (source === 'nft') continue
    for (const load of LOADS[source](getState())) dispatch(load)
  }
  if (sources.includes('nft')) await queryClient.refetchQueries({ queryKey: getNftWallet.cacheScope })
}
