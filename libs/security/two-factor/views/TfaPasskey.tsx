/*
 * Lets the user answer with a passkey: the submit button starts the signing, and the signed answer
 * goes to onComplete. A local state follows the attempt from idle through signing to idle or
 * failed, and drives the button's spinner and the failure notice.
 */
import { useState } from 'react'
import type { TwoFactorConfiguration, WebauthnChallenge } from '@veltra/api/operations/secondFactorRecords'
import { buildConfig } from '@veltra/framework/buildConfig'
import { Passkey } from '@veltra/design/icons/Passkey'
import { isAndroid } from '@veltra/platform/os'
import { addTransports } from '../addTransports'
import { isCancelled, signFIDO2 } from '../securityKeys'
import type { TfaAnswer } from '../tfaEvents'
import { TfaFrame, type TfaViewProps } from './TfaFrame'

interface TfaPasskeyProps extends TfaViewProps {
  challenge?: WebauthnChallenge
  tfaMainOptions?: readonly TwoFactorConfiguration[]
  tfaMasterOptions?: readonly TwoFactorConfiguration[]
  onComplete: (answer: TfaAnswer) => void
  onPressPasskeyError?: () => void
}

const origin = buildConfig.VELTRA_URL

/** Has a passkey or a security key sign the exchange's challenge. */
export const TfaPasskey = ({
  challenge,
  tfaMainOptions,
  tfaMasterOptions,
  onComplete,
  onPressPasskeyError,
  ...props
}: TfaPasskeyProps) => {
  const { text, invalidPasskeyError } = props.translations
  const [state, setState] = useState<'idle' | 'signing' | 'failed'>('idle')

  // Throws at once when there is no challenge. That is why sign calls it inside its try, where
  // this ends like a refused signature.
  const request = () => {
    if (!challenge) throw new Error('There is no challenge to sign')
    // Android looks for the keys itself.
    if (isAndroid) return signFIDO2({ ...challenge, origin })
    // The account has separate keys for its main and its master sign-in, so the transports come
    // from the list that fits this prompt.
    const options = props.isMasterKey ? tfaMasterOptions : tfaMainOptions
    return signFIDO2({ ...addTransports(challenge, options), type: 'passkey', origin })
  }

  const sign = async () => {
    setState('signing')
    try {
      const answer = await request()
      // An empty result counts as a failure, so onComplete gets only real answers.
      if (!answer) throw new Error('The key has signed nothing')
      setState('idle')
      onComplete(answer)
    } catch (error) {
      // Whoever cancels sees no failure and can start again; onPressPasskeyError isn't called
      // either.
      if (isCancelled(error)) return setState('idle')
      setState('failed')
      onPressPasskeyError?.()
    }
  }
  // What follows the spread overrides the caller's props. While failure is undefined, the frame
  // can still show otherFailure.
  return (
    <TfaFrame
      {...props}
      icon={Passkey}
      text={text}
      failure={props.isError || state === 'failed' ? invalidPasskeyError : undefined}
      isSubmitButtonLoading={props.isSubmitButtonLoading || state === 'signing'}
      onPressSubmitButton={() => void sign()}
    />
  )
}
