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

const toRequest = ({ type = 'passkey', origin }: KeyRequest) => ({ origin, isExternal: type !== 'passkey' })

/** Resolves to the signed challenge. When the user cancels it fails with the code and the message "CANCELLED". */
export const signFIDO2 = ({ publicKey, ...request }: WebauthnChallenge & KeyRequest) =>
  securityKey.sign({ publicKey }, toRequest(request))

/** Makes a new passkey. Resolves to the answer that proves it, and fails like `signFIDO2`. */
export const registerFIDO2 = ({ challenge, ...request }: { challenge: WebauthnCreation } & KeyRequest) =>
  securityKey.register(challenge, toRequest(request))

/** Resolves to the one-time password of a YubiKey, empty when none was read. */
export const getYubiKeyOtp = (transport?: 'NFC' | 'USB', { usbMessage }: { usbMessage?: string } = {}) =>
  securityKey.readOtp(
    {
      title: usbMessage ?? i18next.t('Tfa.tfaDescriptions.yubikey'),
      cancel: i18next.t('Tfa.cancel'),
      hold: i18next.t('Tfa.scanCta'),
    },
    transport,
  )

export const isCancelled = (error: unknown) =>
  error instanceof Error &&
  (error.message === 'CANCELLED' || (error as { code?: unknown }).code === 'CANCELLED')
