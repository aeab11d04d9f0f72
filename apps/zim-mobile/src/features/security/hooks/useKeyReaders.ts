import { useTranslation } from 'react-i18next'
import type { TfaMethod } from '@veltra/api/enumerations'
import type { WebauthnChallenge } from '@veltra/api/operations/secondFactorRecords'
import { buildConfig } from '@veltra/framework/buildConfig'
import { client } from '@veltra/platform/client'
import { isAndroid } from '@veltra/platform/os'
import { mapTfaErrorMessage } from '@veltra/security/two-factor/mapTfaErrorMessage'
import { getYubiKeyOtp, signFIDO2 } from '@veltra/security/two-factor/securityKeys'
import { emitTfaComplete, emitTfaError } from '@veltra/security/two-factor/tfaEvents'

interface KeyReader {
  title: string
  description: string
  read: () => Promise<string>
}

/** Android and browsers ask the user themselves how they reach their key. */
export const asksItself = isAndroid || client.host !== undefined

/** The ways to answer with a security key. */
export const useKeyReaders = (method: TfaMethod, challenge?: WebauthnChallenge) => {
  const { t } = useTranslation()
  const usbMessage = t('Tfa.usbYubikeyInsert')
  const sign = async (way?: { type: 'nfc' | 'accessory'; usbMessage?: string }) => {
    if (!challenge) throw new Error('There is no challenge to sign')
    return signFIDO2({ ...challenge, ...way, origin: buildConfig.VELTRA_URL })
  }

  const scan = { title: t('Tfa.scanCta'), description: t('Tfa.scanCtaCaption') }
  const insert = { title: t('Tfa.insertCta'), description: t('Tfa.insertCtaCaption') }
  const choose = { title: t(`Tfa.tfaOptions.${method}`), description: t(`Tfa.tfaDescriptions.${method}`) }

  const ways: Partial<Record<TfaMethod, KeyReader[]>> = asksItself
    ? {
        yubikey: [{ ...choose, read: () => getYubiKeyOtp() }],
        webauthn: [{ ...choose, read: () => sign() }],
      }
    : {
        yubikey: [
          { ...scan, read: () => getYubiKeyOtp('NFC') },
          { ...insert, read: () => getYubiKeyOtp('USB', { usbMessage }) },
        ],
        webauthn: [
          { ...scan, read: () => sign({ type: 'nfc' }) },
          { ...insert, read: () => sign({ type: 'accessory', usbMessage }) },
        ],
      }

  const answer = async (read: KeyReader['read']) => {
    try {
      const value = await read()
      if (value) emitTfaComplete(value)
    } catch {
      emitTfaError(t(mapTfaErrorMessage(method)))
    }
  }
  return (ways[method] ?? []).map(({ read, ...texts }) => ({ ...texts, onPress: () => void answer(read) }))
}
