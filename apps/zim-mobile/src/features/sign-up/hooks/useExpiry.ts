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
import { getOpened } from '../state/openedHere'

/** Until when the code is good. Then the account is forgotten, here and at the exchange. */
export const useExpiry = (email?: string | null) => {
  const { dispatch } = useStore<RootState>()
  const newest = useSelector(accountCreatedDateSelector)
  // Several accounts may wait here, each for a code of its own.
  const created = newest && (getOpened(email ?? undefined) ?? newest)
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
