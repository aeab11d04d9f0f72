import type { Store } from 'redux'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import { mayHaveStakesSelector } from '@veltra/earn/availability'
import type { RootState } from '@veltra/framework/state'
import { reloadPortfolio } from '@veltra/portfolio/reloadPortfolio'

/** Loads the parts of the portfolio that no feed keeps up to date. */
export const refreshPortfolio = async (store: Pick<Store<RootState>, 'getState' | 'dispatch'>) => {
  if (!isAuthenticatedSelector(store.getState())) return
  const hasEarn = mayHaveStakesSelector(store.getState())
  await reloadPortfolio(store, ['margin', 'nft', ...(hasEarn ? (['earn'] as const) : [])])
}
