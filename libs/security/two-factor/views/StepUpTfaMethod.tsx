import { useState } from 'react'
import type { TfaMethod } from '@veltra/api/enumerations'
import { useAndroidBackButton } from '@veltra/app-shared/hooks/useAndroidBackButton'
import { getPrimaryTfaMethod } from '@veltra/authentication/getPrimaryTfaMethod'
import { isAndroid } from '@veltra/platform/os'
import { explainFailure } from '../explainFailure'
import { isValidOTP } from '../oneTimeCode'
import { useCreateStepUpToken, useGetWebauthnStepUpChallenge } from '../stepUpQueries'
import type { StepUpToken } from '../stepUpToken'
import { isCodeMethod, isMasterKey } from '../tfaMethods'
import { useListTwoFactorConfigurations } from '../useListTwoFactorConfigurations'
import { SignInTfaMethod, type SignInTfaMethodProps } from './SignInTfaMethod'

interface StepUpTfaMethodProps {
  /** Without one the account's first is asked for. */
  method?: TfaMethod
  /** Of the configuration that the user has chosen. */
  tfaMethodId?: string
  translations: SignInTfaMethodProps['translations']
  tracking: {
    trackTfaInputScreen: (masterKey: boolean, method: TfaMethod) => void
    trackTfaInputError: (masterKey: boolean, method: TfaMethod, error: unknown) => void
    trackOnClose: (method: TfaMethod) => void
  }
  onSuccess: (stepUp: StepUpToken) => void
  onClose: () => void
  onPressOther2FAMethod: (method: TfaMethod) => void
}

/** With what the account can confirm who its user is. */
const useFactors = ({ method, tfaMethodId }: StepUpTfaMethodProps) => {
  const { data: main = [] } = useListTwoFactorConfigurations({ configurationType: 'main' })
  const { data: masterKeys = [] } = useListTwoFactorConfigurations({ configurationType: 'secret' })
  const usesMasterKey = isMasterKey(masterKeys, tfaMethodId)
  const challenge = useGetWebauthnStepUpChallenge(usesMasterKey ? 'secret' : 'main')
  return {
    main,
    masterKeys,
    usesMasterKey,
    challenge,
    asked: method ?? getPrimaryTfaMethod({ main: { options: main } }),
  }
}

/** Asks for a second factor, and gives the token that the exchange issues for it. */
export const StepUpTfaMethod = (props: StepUpTfaMethodProps) => {
  const { method, tfaMethodId, translations, tracking } = props
  const { main, masterKeys, usesMasterKey, challenge, asked } = useFactors(props)
  const [tfa, setTfa] = useState('')
  const { mutate, isPending, error } = useCreateStepUpToken({
    onSuccess: props.onSuccess,
    onError: failure => {
      if (asked) tracking.trackTfaInputError(usesMasterKey, asked, failure)
      if (asked === 'webauthn') void challenge.refetch()
    },
  })

  const otherFailure = error ? explainFailure(error) : undefined

  const close = () => {
    if (asked) tracking.trackOnClose(asked)
    props.onClose()
  }
  useAndroidBackButton(() => {
    close()
    return true
  })

  if (!asked) return null
  const answer = (otp: string) =>
    mutate({ scope: usesMasterKey ? 'bypass' : 'two-factor', payload: { otp, otp_id: tfaMethodId } })
  const tellNothing = () => undefined
  return (
    <SignInTfaMethod
      method={asked}
      challenge={challenge.data}
      tfa={tfa}
      setTfa={setTfa}
      isSignInButtonDisabled={isCodeMethod(asked) ? !isValidOTP(tfa) : !tfa}
      isLoading={isPending || (asked === 'webauthn' && challenge.isFetching)}
      isError={!!error && !otherFailure}
      otherFailure={otherFailure}
      onPressSubmit={() => answer(tfa)}
      onComplete={answer}
      onPressTfaError={tellNothing}
      // There may have been nothing to sign, as without a connection.
      onPressPasskeyError={() => void challenge.refetch()}
      onPressOther2FAMethod={() => props.onPressOther2FAMethod(asked)}
      onBack={isAndroid ? close : undefined}
      onClose={isAndroid ? undefined : close}
      tfaMain={{ options: main }}
      tfaMaster={{ options: masterKeys }}
      tfaMethodId={tfaMethodId}
      translations={translations}
      tracking={{
        trackTfaInputScreen: () => method && tracking.trackTfaInputScreen(usesMasterKey, method),
        trackTfaInputError: tellNothing,
      }}
      isModal
    />
  )
}
