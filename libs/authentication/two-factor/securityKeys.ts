import i18next from 'i18next'
import type { WebauthnChallenge, WebauthnCreation } from '@veltra/api/operations/secondFactorRecords'
import { securityKey } from '@veltra/platform/securityKey'

interface KeyRequest {
  /** How a phone reaches the key; browsers ask the user themselves. */
  type?: 'passkey' | 'nfc' | 'accessory'
  /** Shown while the phone waits for a key that is plugged in. */
  usbMessage?: string
  /** The site to which the key belongs. */
  origin: string
}

/** Resolves to the signed challenge. When the user cancels it fails with the code and the message "CANCELLED". */
export const signFIDO2 = ({ publicKey }: WebauthnChallenge & KeyRequest) => securityKey.sign({ publicKey })

/** Makes a new passkey. Resolves to the answer that proves it, and fails like `signFIDO2`. */
export const registerFIDO2 = ({ challenge }: { challenge: WebauthnCreation } & KeyRequest) =>
  securityKey.register(challenge)

/** Resolves to the one-time password of a YubiKey, empty when none was read. */
export const getYubiKeyOtp = (_transport?: 'NFC' | 'USB', { usbMessage }: { usbMessage?: string } = {}) =>
  securityKey.readOtp(usbMessage ?? i18next.t('Tfa.usbYubikeyInsert'))

export const isCancelled = (error: unknown) =>
  error instanceof Error &&
  (error.message === 'CANCELLED' || (error as { code?: unknown }).code === 'CANCELLED')
