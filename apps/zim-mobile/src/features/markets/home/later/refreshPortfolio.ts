import type { Store } from 'redux'
import { getNftWalletCacheKeys } from '@veltra/api/operations/wallet'
import { queryClient } from '@veltra/api/queryClient'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import { earnListAllocations } from '@veltra/earn/actions'
import { isStakingAvailableSelector } from '@veltra/earn/availability'
import type { RootState } from '@veltra/framework/state'

/** Loads the parts of the portfolio that no feed keeps up to date. */
export const refreshPortfolio = async ({
  getState,
  dispatch,
}: Pick<Store<RootState>, 'getState' | 'dispatch'>) => {
  if (isStakingAvailableSelector(getState())) dispatch(earnListAllocations())
  if (isAuthenticatedSelector(getState())) {
    await queryClient.refetchQueries({ queryKey: getNftWalletCacheKeys() })
  }
}
