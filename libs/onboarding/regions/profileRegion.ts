import type { RootState } from '@veltra/framework/state'
import { accountProfileSelector } from '@veltra/user-account/identity'

/** The id of the part of this country in which the user lives. Other countries have the same ids for theirs. */
export const profileRegionSelector = (state: RootState, country: string | undefined) => {
  const profile = accountProfileSelector(state)
  return profile?.country === country ? profile?.province?.id : undefined
}
