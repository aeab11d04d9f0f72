import { useSelector, useStore } from 'react-redux'
import type { AccountProfile } from '@veltra/api/operations/accountRecords'
import { createLoadingSelector } from '@veltra/framework/loading'
import type { RootState } from '@veltra/framework/state'
import { verificationRequestSelector } from '@veltra/onboarding/state/answerSelectors'
import { clearTierTable } from '@veltra/onboarding/state/tierTableActions'
import { updateAccountProfile } from '@veltra/user-account/actions'
import { accountProfileUpdateErrorSelector } from '@veltra/user-account/selectors'

const isUpdatingSelector = createLoadingSelector(updateAccountProfile)

/** Changes what the exchange knows of the user, together with what they have told since. */
export const useUpdateAccountProfile = () => {
  const { dispatch, getState } = useStore<RootState>()
  return {
    updateAccountProfile: (updates: AccountProfile) => {
      const profile = { ...verificationRequestSelector(getState()), ...updates }
      // In another place the tiers may ask for other things.
      dispatch(updateAccountProfile(profile, [clearTierTable()]))
    },
    accountProfileUpdateError: useSelector(accountProfileUpdateErrorSelector),
    isUpdatingProfile: useSelector(isUpdatingSelector),
  }
}
