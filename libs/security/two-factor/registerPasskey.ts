import type { WebauthnCreation } from '@veltra/api/operations/secondFactorRecords'
import { confirmAccountTfa, createTwoFactorConfiguration } from '@veltra/api/operations/secondFactors'
import { buildConfig } from '@veltra/framework/buildConfig'
import { addFactor } from './changeFactors'
import { registerFIDO2 } from './securityKeys'

/** More than these the exchange doesn't take. */
export const MAX_PASSKEYS = 5

/** Asks the exchange for what a new passkey is made from. An account with second factors has to give a step-up token. */
export const startPasskey = async (step_up?: string) => {
  const { data } = await createTwoFactorConfiguration({
    path: { variant: 'main' },
    payload: { auth: 'webauthn', step_up },
  })
  if (!data.result.challenge) throw new Error('There is nothing to make a passkey from')
  return data.result.challenge
}

interface Finish {
  step_up?: string
  /** Names the passkey by the ways in which a device reaches it. */
  describe?: (transports: readonly string[]) => string | undefined
}

const readTransports = (credential: string): string[] => JSON.parse(credential).response?.transports ?? []

/** Has the user's device make the passkey, and adds it to the account. */
export const finishPasskey = async (challenge: WebauthnCreation, { step_up, describe }: Finish) => {
  const code = await registerFIDO2({ type: 'passkey', challenge, origin: buildConfig.VELTRA_URL })
  const description = describe?.(readTransports(code))
  await addFactor(() => confirmAccountTfa({ path: { id: 'main' }, payload: { step_up, code, description } }))
}
