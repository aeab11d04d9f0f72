/*
 * Asks for the one-time password of a hardware key: the submit button starts a read, and what the
 * key gives goes straight to onComplete. The failure notice shows for a failed read as well as for
 * an answer that was refused.
 */
import { memo, useState } from 'react'
import { Yubikey } from '@veltra/design/icons/Yubikey'
import type { TfaAnswer } from '../tfaEvents'
import { getYubiKeyOtp } from '../securityKeys'
import { TfaFrame, type TfaViewProps } from './TfaFrame'

interface TfaYubikeyProps extends TfaViewProps {
  onComplete: (answer: TfaAnswer) => void
  onError?: () => void
}

/** Reads the one-time password of a key. */
export const TfaYubikey = memo(({ onComplete, onError, ...props }: TfaYubikeyProps) => {
  const { textAndroid, invalidYubikeyError } = props.translations
  const [hasFailed, setHasFailed] = useState(false)

  const read = async () => {
    // Takes the last read's notice away while the next read runs.
    setHasFailed(false)
    const password = await getYubiKeyOtp().catch(() => '')
    // A rejected read and one without a password both go past this line, to the notice and
    // onError.
    if (password) return onComplete(password)
    setHasFailed(true)
    onError?.()
  }
  return (
    <TfaFrame
      {...props}
      icon={Yubikey}
      text={textAndroid}
      failure={hasFailed || props.isError ? invalidYubikeyError : undefined}
      onPressSubmitButton={() => void read()}
    />
  )
})
