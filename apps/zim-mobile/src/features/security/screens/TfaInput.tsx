import { useSelector, useStore } from 'react-redux'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { isLoggingInSelector } from '@veltra/authentication/auth'
import { useUnmount } from '@veltra/common-components/hooks/useUnmount'
import type { RootState } from '@veltra/framework/state'
import type { ParamsOf } from '@veltra/navigation/RouteParams'
import type { Routes } from '@veltra/navigation/Routes'
import { useParams } from '@veltra/navigation/useParams'
import { emitTfaCancel } from '@veltra/security/two-factor/tfaEvents'
import { useLeaveOnCancel } from '@veltra/security/two-factor/useLeaveOnCancel'
import { useTfaTexts } from '@veltra/security/two-factor/useTfaTexts'
import { SignInTfaMethod } from '@veltra/security/two-factor/views/SignInTfaMethod'
import { useCloseControl } from '../hooks/useCloseControl'
import { useTfaAnswer } from '../hooks/useTfaAnswer'

type Params = ParamsOf<Routes.TfaInput>

const SignInPrompt = ({ method, challenge, action, error }: Params) => {
  const { viewProps, usesMasterKey } = useTfaAnswer({ method, challenge, action })
  const closeControl = useCloseControl(() => {
    trackEvent(`TFA ${method} Back`)
    emitTfaCancel()
  })
  const properties = { method, masterKey: usesMasterKey, tfaScope: 'sign_in' }

  return (
    <SignInTfaMethod
      {...viewProps}
      {...closeControl}
      isLoading={useSelector(isLoggingInSelector)}
      isError={!!error}
      translations={useTfaTexts('sign_in')}
      tracking={{
        trackTfaInputScreen: () => trackEvent('TFA Input Screen', properties),
        trackTfaInputError: () => trackEvent('TFA Input Error', { ...properties, error }),
      }}
    />
  )
}

/** Asks for the second factor with which a sign-in goes on. */
export const TfaInput = () => {
  const params = useParams<Routes.TfaInput>()
  const { getState } = useStore<RootState>()
  useLeaveOnCancel(params.error)
  // The back button takes an answer back that is still being checked.
  useUnmount(() => {
    if (isLoggingInSelector(getState())) emitTfaCancel()
  })
  // What was typed for one method means nothing to another.
  return <SignInPrompt key={`${params.method} ${params.id}`} {...params} />
}
