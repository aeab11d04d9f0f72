import { getTierTableInfo } from '@veltra/api/operations/tiers'
import { filterSignOutAction } from '@veltra/authentication/auth'
import { createLoadingStateEpic } from '@veltra/framework/createLoadingStateEpic'
import { createExponentialBackoffRetryTimer } from '@veltra/framework/retryTimer'
import type { RootState } from '@veltra/framework/state'
import { setAccountProfile } from '@veltra/user-account/actions'
import { accountProfileCountrySelector } from '@veltra/user-account/identity'
import { clearTierTable, loadTierTable, setTierTable, setTierTableLoadError } from './tierTableActions'
import { hasTierTableSelector } from './tierTableSelectors'

const isKnown = (state: RootState) =>
  hasTierTableSelector(state) && state.onboarding.tierTable.country === accountProfileCountrySelector(state)

/** Without the table nobody knows what the user still has to tell, so it is loaded whenever it is missing. */
export const createTierTableEffect = (load = getTierTableInfo) =>
  createLoadingStateEpic(
    [loadTierTable, clearTierTable, setAccountProfile],
    async (_action, state, signal) => {
      const country = accountProfileCountrySelector(state) ?? ''
      const { data } = await load({ query: { country }, options: { signal } })
      return { table: data.result, country }
    },
    ({ table, country }) => [setTierTableLoadError(false), setTierTable(table, country)],
    {
      filter: (_action, state) => !!accountProfileCountrySelector(state) && !isKnown(state),
      retries: Infinity,
      retryDelay: createExponentialBackoffRetryTimer({ base: 2, startingDelay: 1000, maxDelay: 60_000 }),
      onEachError: () => setTierTableLoadError(true),
      cancelStream: filterSignOutAction,
    },
  )
