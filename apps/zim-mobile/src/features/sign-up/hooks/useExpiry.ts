import { useState } from 'react'
import { useSelector, useStore } from 'react-redux'
import type { RootState } from '@veltra/framework/state'
import { config } from '@veltra/onboarding/configuration'
import { getActivationExpiry } from '@veltra/onboarding/signUp/isActivationPossible'
import { resetAccountCreation, setAccountCreatedDate } from '@veltra/onboarding/state/accountActions'
import {
  accountCreatedDateSelector,
  emailVerificationSelector,
} from '@veltra/onboarding/state/accountSelectors'

/** Until when the code is good. Then the account is forgotten, here and at the exchange. */
export const useExpiry = () => {
  const { dispatch } = useStore<RootState>()
  const created = useSelector(accountCreatedDateSelector)
  // Of an account that is active there is no date any more, either.
  const { success: isActive } = useSelector(emailVerificationSelector)
  const [wasWaiting, setWasWaiting] = useState(!!created)
  if (created && !wasWaiting) setWasWaiting(true)
  return {
    /** Also when the app has noticed it first, on the user's return. */
    isExpired: config.canActivationCodeExpire && wasWaiting && !created && !isActive,
    expirationDate: created ? getActivationExpiry(created) : undefined,
    onExpired: () => {
      if (!config.canActivationCodeExpire) return
      dispatch(setAccountCreatedDate())
      dispatch(resetAccountCreation())
    },
  }
}
