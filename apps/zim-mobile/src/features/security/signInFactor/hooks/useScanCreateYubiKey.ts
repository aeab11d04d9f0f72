import { useEffect, useState } from 'react'
import { useTranslation } from 'react-i18next'
import type { WebauthnCreation } from '@veltra/api/operations/secondFactorRecords'
import { buildConfig } from '@veltra/framework/buildConfig'
import { Routes } from '@veltra/navigation/Routes'
import { showDialog } from '@veltra/platform/dialogs'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import { isCancelled, registerFIDO2 } from '@veltra/security/two-factor/securityKeys'
import { useSecretMutation } from '@veltra/security/two-factor/useSecretMutation'
import { useTfaConfirmation } from './useTfaConfirmation'
import { useTfaRegistration } from './useTfaRegistration'

/** How the user connects their key. Where the device asks for that itself, it doesn't matter. */
export type Connection = 'NFC' | 'USB' | 'any'

interface Scan {
  connection: Connection
  challenge: WebauthnCreation
}

const useScan = () => {
  const { t } = useTranslation()
  const { mutate, isPending } = useSecretMutation(({ connection, challenge }: Scan) =>
    registerFIDO2({
      type: connection === 'NFC' ? 'nfc' : 'accessory',
      usbMessage: t('Security.securityKey.usbInsertYubikey'),
      challenge,
      origin: buildConfig.VELTRA_URL,
    }),
  )
  const onError = (error: unknown) => {
    if (isCancelled(error)) return
    void showDialog({
      title: t('Shared.error'),
      message: t('Security.securityKey.generalError'),
      buttons: [{ text: t('Shared.cancel'), style: 'cancel' }],
    })
  }
  return {
    isPending,
    /** Who has left the set-up meanwhile gets no key, and hears of no failure. */
    scan: (scan: Scan, onSuccess: (credential: string) => void) => mutate(scan, { onSuccess, onError }),
  }
}

/** Registers a security key. A press that comes before the exchange has answered counts as soon as it has. */
export const useScanCreateYubiKey = () => {
  const [connection, setConnection] = useState<Connection>()
  const { scan, isPending } = useScan()
  const { registration, hasFailed } = useTfaRegistration('webauthn')
  const { isBusy, confirm } = useTfaConfirmation({
    event: 'Security key - Enabled',
    next: Routes.SecurityKeyTfaSuccess,
  })

  const register = (chosen?: Connection) => {
    if (!chosen || !registration) return
    scan({ connection: chosen, challenge: registration.challenge }, credential => {
      if (credential) confirm(credential)
    })
  }
  const startLate = useEffectEvent(() => register(connection))
  useEffect(() => {
    if (registration) startLate()
  }, [registration])

  return {
    hasFailed,
    isConfirming: isBusy,
    isLoading: isBusy || isPending || !registration,
    connection,
    scan: (chosen: Connection) => {
      setConnection(chosen)
      register(chosen)
    },
  }
}
