import { useEffect } from 'react'
import type { TfaMethod } from '@veltra/api/enumerations'
import type { WebauthnChallenge } from '@veltra/api/operations/secondFactorRecords'
import type { SignInTfaDescription } from '@veltra/authentication/authActions'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import type { TfaAnswer } from '../tfaEvents'
import { canChangeMethod, isMasterKey } from '../tfaMethods'
import type { useTfaTexts } from '../useTfaTexts'
import { TfaAuthenticatorApp } from './TfaAuthenticatorApp'
import { TfaPasskey } from './TfaPasskey'
import { TfaPassword } from './TfaPassword'
import { TfaYubikey } from './TfaYubikey'

export interface SignInTfaMethodProps {
  method: TfaMethod
  challenge?: WebauthnChallenge
  /** What has been typed. */
  tfa: string
  setTfa: (tfa: string) => void
  isSignInButtonDisabled: boolean
  isLoading: boolean
  /** The last answer was refused. */
  isError: boolean
  /** Why the last answer failed without being wrong. */
  otherFailure?: string
  onPressSubmit: () => void
  /** Gets what was pasted, read from a key or signed by it. */
  onComplete: (answer: TfaAnswer) => void
  onPressTfaError: () => void
  onPressPasskeyError: () => void
  onPressOther2FAMethod: () => void
  onBack?: () => void
  onClose?: () => void
  /** What the account may answer with, while it signs in. */
  tfaMain?: SignInTfaDescription['main']
  tfaMaster?: SignInTfaDescription['secret']
  tfaMethodId?: string
  translations: ReturnType<typeof useTfaTexts>
  tracking?: { trackTfaInputScreen: () => void; trackTfaInputError: () => void }
  isModal?: boolean
}

const useTracking = ({ tracking, isError }: SignInTfaMethodProps) => {
  const trackScreen = useEffectEvent(() => tracking?.trackTfaInputScreen())
  const trackError = useEffectEvent(() => tracking?.trackTfaInputError())
  useEffect(() => trackScreen(), [])
  useEffect(() => {
    if (isError) trackError()
  }, [isError])
}

/** Asks for a second factor in the way of its method. */
export const SignInTfaMethod = (props: SignInTfaMethodProps) => {
  const { method, translations, tfaMain, tfaMaster, isLoading, isSignInButtonDisabled } = props
  useTracking(props)

  // The keyboard's return key answers past the button, and the exchange takes no code twice.
  const submit = () => {
    if (!isLoading && !isSignInButtonDisabled) props.onPressSubmit()
  }
  const onComplete = (answer: TfaAnswer) => {
    if (!isLoading) props.onComplete(answer)
  }

  const shared = {
    onPressBack: props.onBack,
    onPressClose: props.onClose,
    onPressChangeMethod: props.onPressOther2FAMethod,
    isChangeMethodAvailable: canChangeMethod(tfaMain?.options, tfaMaster?.options),
    isSubmitButtonLoading: isLoading,
    isError: props.isError,
    otherFailure: props.otherFailure,
    isMasterKey: isMasterKey(tfaMaster?.options, props.tfaMethodId),
    isModal: props.isModal,
  }
  const typed = {
    ...shared,
    tfa: props.tfa,
    onChangeTFA: props.setTfa,
    onPressSubmitButton: submit,
    isSubmitButtonDisabled: isSignInButtonDisabled,
  }

  switch (method) {
    case 'password':
      return <TfaPassword {...typed} translations={translations.password} />
    case 'google_auth_hotp':
    case 'google_auth_totp':
      return (
        <TfaAuthenticatorApp
          {...typed}
          translations={translations.authenticatorApp}
          onComplete={onComplete}
        />
      )
    case 'yubikey':
      return (
        <TfaYubikey
          {...shared}
          translations={translations.yubikey}
          onComplete={onComplete}
          onError={props.onPressTfaError}
        />
      )
    case 'webauthn':
      return (
        <TfaPasskey
          {...shared}
          translations={translations.passkey}
          challenge={props.challenge}
          tfaMainOptions={tfaMain?.options}
          tfaMasterOptions={tfaMaster?.options}
          onComplete={onComplete}
          onPressPasskeyError={props.onPressPasskeyError}
        />
      )
    default:
      return null
  }
}
