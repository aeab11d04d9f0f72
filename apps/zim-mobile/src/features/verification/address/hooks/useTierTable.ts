import { useQuery } from '@tanstack/react-query'
import { useSelector } from 'react-redux'
import { getTierTableInfo } from '@veltra/api/operations/tiers'
import { queryOf } from '@veltra/api/queryOf'
import type { RootState } from '@veltra/framework/state'
import { hasTierTableSelector, tierTableSelector } from '@veltra/onboarding/state/tierTableSelectors'

const RETRY_DELAY_IN_MS = 1000

/** What the tiers of a country demand, which may be another than that of the profile. Absent until it is known. */
export const useTierTable = (country: string) => {
  const isKnown = useSelector(
    (state: RootState) => hasTierTableSelector(state) && state.onboarding.tierTable.country === country,
  )
  const known = useSelector(tierTableSelector)
  const { data } = useQuery({
    ...queryOf(getTierTableInfo, { query: { country } }),
    enabled: !isKnown && !!country,
    retry: true,
    retryDelay: RETRY_DELAY_IN_MS,
  })
  return isKnown ? known : data
}
