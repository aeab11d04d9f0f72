// Part of the package's interface; the app's own screens don't call it.

import { useEffect } from 'react'
import { useSelector } from 'react-redux'
import type { TfaMethod } from '@veltra/api/enumerations'
import { withdrawTfaMethodSelector } from '@veltra/funding/withdrawals/withdrawTfaMethodSelector'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import { usePrepareTfaChallenge } from '@veltra/security/two-factor/usePrepareTfaChallenge'
import { hasFundingTfaForWithdrawsSelector } from '@veltra/user-account/tradingProtection'

const REFUSAL = 'Permission denied'

interface StakingTfa {
  /** What the last request was refused with. */
  error?: string
  setTfaError: (method: TfaMethod) => void
}

/** The second factor of a request that stakes, for accounts of which the exchange asks one. */
export const useStakingTfa = ({ error, setTfaError }: StakingTfa) => {
  const [tfaMethod, tfaId] = useSelector(withdrawTfaMethodSelector) ?? []
  const isTfaError = (text?: string) => !!tfaMethod && text === REFUSAL

  const tellError = useEffectEvent(() => {
    if (tfaMethod && isTfaError(error)) setTfaError(tfaMethod)
  })
  useEffect(() => tellError(), [error])

  return {
    hasTfaForDeposits: useSelector(hasFundingTfaForWithdrawsSelector),
    tfaMethod,
    tfaId,
    isTfaError,
    ...usePrepareTfaChallenge(tfaMethod, tfaId),
  }
}
