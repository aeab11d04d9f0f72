import { useSelector, useStore } from 'react-redux'
import type { AccountProfile } from '@veltra/api/operations/accountRecords'
import { createLoadingSelector } from '@veltra/framework/loading'
import type { RootState } from '@veltra/framework/state'
import { knownProfileSelector } from '@veltra/onboarding/state/answerSelectors'
import { clearTierTable } from '@veltra/onboarding/state/tierTableActions'
import { updateAccountProfile } from '@veltra/user-account/actions'
import { accountProfileUpdateErrorSelector } from '@veltra/user-account/selectors'

const isUpdatingSelector = createLoadingSelector(updateAccountProfile)

/** Changes what the exchange knows of the user. What they tell to be verified isn't complete yet: it would decide too soon. */
export const useUpdateAccountProfile = () => {
  const { dispatch, getState } = useStore<RootState>()
  return {
    updateAccountProfile: (updates: AccountProfile) => {
      const profile = { ...knownProfileSelector(getState()), ...updates }
      // In another place the tiers may ask for other things.
      dispatch(updateAccountProfile(profile, [clearTierTable()]))
    },
    accountProfileUpdateError: useSelector(accountProfileUpdateErrorSelector),
    isUpdatingProfile: useSelector(isUpdatingSelector),
  }
}
