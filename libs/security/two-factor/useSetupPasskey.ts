// Part of the package's interface; the app's own screens don't call it.

import { useMemo, useState } from 'react'
import type { WebauthnCreation } from '@veltra/api/operations/secondFactorRecords'
import { useConstCallback } from '@veltra/design/hooks'
import { SessionEnded } from '@veltra/framework/SessionEnded'
import { generatePasskeyDescription } from './passkeyDescription'
import { finishPasskey, MAX_PASSKEYS, startPasskey } from './registerPasskey'
import { isCancelled } from './securityKeys'
import { isPasskey } from './tfaMethods'
import { useListTwoFactorConfigurations } from './useListTwoFactorConfigurations'
import { useReloadSecurity } from './useReloadSecurity'

interface Failure {
  error: unknown
  reason: 'MaxPasskeysReached' | 'WebauthnTimeout' | 'WebauthnAborted' | 'Other'
}

interface UseSetupPasskey {
  onSuccess: () => void
  onError: (error: unknown, details: Pick<Failure, 'reason'>) => void
}

const PRIVACY = 'https://www.w3.org/TR/webauthn-2/#sctn-privacy-considerations-client'

const refusal = (name: 'WebauthnTimeout' | 'WebauthnAborted', outcome: string): Failure => ({
  error: Object.assign(new Error(`The operation ${outcome}. See: ${PRIVACY}.`), { name }),
  reason: name,
})

/** Devices don't say whether the user cancelled or let the time run out, so the clock tells. */
const explain = (error: unknown, { publicKey }: WebauthnCreation, elapsed: number): Failure => {
  if (!isCancelled(error)) return { error, reason: 'Other' }
  return publicKey.timeout && elapsed > Number(publicKey.timeout)
    ? refusal('WebauthnTimeout', 'timed out')
    : refusal('WebauthnAborted', 'was not allowed')
}

const register = async (step_up: string): Promise<Failure | undefined> => {
  try {
    const challenge = await startPasskey(step_up)
    const start = Date.now()
    return await finishPasskey(challenge, { step_up, describe: generatePasskeyDescription }).then(
      () => undefined,
      error => explain(error, challenge, Date.now() - start),
    )
  } catch (error) {
    return { error, reason: 'Other' }
  }
}

/** Adds a passkey to the second factors of the sign-in, and tells why if that fails. */
export const useSetupPasskey = ({ onSuccess, onError }: UseSetupPasskey) => {
  const [isLoading, setIsLoading] = useState(false)
  const { data = [] } = useListTwoFactorConfigurations({ configurationType: 'main' })
  const reload = useReloadSecurity()
  const maximumPasskeysLimitReached = data.filter(isPasskey).length >= MAX_PASSKEYS

  const addPasskey = useConstCallback(async ({ stepUpToken }: { stepUpToken: string }) => {
    if (maximumPasskeysLimitReached) {
      return onError(new Error('Maximum passkeys limit reached.'), { reason: 'MaxPasskeysReached' })
    }
    setIsLoading(true)
    const failure = await register(stepUpToken)
    setIsLoading(false)
    if (failure?.error instanceof SessionEnded) return
    if (failure) return onError(failure.error, { reason: failure.reason })
    onSuccess()
    reload()
  })
  return useMemo(
    () => ({ maximumPasskeysLimitReached, addPasskey, isLoading }),
    [maximumPasskeysLimitReached, addPasskey, isLoading],
  )
}
