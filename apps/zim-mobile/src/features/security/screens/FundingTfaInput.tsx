import { useState } from 'react'
import { useBlockScreenWhileLoading } from '@veltra/common-components/hooks/useBlockScreenWhileLoading'
import type { Routes } from '@veltra/navigation/Routes'
import { useParams } from '@veltra/navigation/useParams'
import { emitTfaCancel, useOnTfaError, useOnTfaLoading } from '@veltra/security/two-factor/tfaEvents'
import { useLeaveOnCancel } from '@veltra/security/two-factor/useLeaveOnCancel'
import { useTfaTexts } from '@veltra/security/two-factor/useTfaTexts'
import { SignInTfaMethod } from '@veltra/security/two-factor/views/SignInTfaMethod'
import { useCloseControl } from '../hooks/useCloseControl'
import { useTfaAnswer } from '../hooks/useTfaAnswer'

/** Asks for the second factor of a deposit or a withdrawal. Whoever has opened it tells it what becomes of the answer. */
export const FundingTfaInput = () => {
  const params = useParams<Routes.FundingTfaInput>()
  const [error, setError] = useState('')
  const [isLoading, setIsLoading] = useState(false)
  const { viewProps } = useTfaAnswer(params)
  useOnTfaError(setError)
  useOnTfaLoading(setIsLoading)
  useLeaveOnCancel()
  const closeControl = useCloseControl(emitTfaCancel)
  // Listens for the back button last, and so decides first.
  useBlockScreenWhileLoading(isLoading)

  return (
    <SignInTfaMethod
      {...viewProps}
      {...closeControl}
      isLoading={isLoading}
      isError={!!error}
      isModal
      // Some withdrawals ask for the code of the sign-in, and there may be none for funding.
      translations={useTfaTexts(params.action === 'main' ? 'sign_in' : 'funding')}
    />
  )
}
