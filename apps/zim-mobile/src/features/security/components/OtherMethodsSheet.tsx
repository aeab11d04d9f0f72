import { useTranslation } from 'react-i18next'
import type { TfaMethod } from '@veltra/api/enumerations'
import type { TwoFactorConfiguration } from '@veltra/api/operations/secondFactorRecords'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { BottomSheet, useBottomSheetRef } from '@veltra/common-components/bottom-sheet'
import { TfaMethodListPanel } from '@veltra/security/two-factor/components/TfaMethodListPanel'
import { getOtherMethods } from '@veltra/security/two-factor/getOtherMethods'
import { isMasterKey } from '@veltra/security/two-factor/tfaMethods'

interface OtherMethodsSheetProps {
  main?: readonly TwoFactorConfiguration[]
  masterKeys?: readonly TwoFactorConfiguration[]
  currentMethod: TfaMethod
  currentId?: string
  scope: 'sign_in' | 'step_up'
  /** Called once the sheet is gone. */
  onChoose: (method: TfaMethod, id: string) => void
}

/** The other ways in which the user may answer the prompt beneath. */
export const OtherMethodsSheet = ({
  main,
  masterKeys,
  currentMethod,
  currentId,
  scope,
  onChoose,
}: OtherMethodsSheetProps) => {
  const { t } = useTranslation()
  const sheet = useBottomSheetRef()
  const usesMasterKey = isMasterKey(masterKeys, currentId)

  const choose = (method: TfaMethod, id: string) => {
    trackEvent('Alternative TFA Selected', { method, masterKey: usesMasterKey, tfaScope: scope })
    sheet.current?.leadOn(() => onChoose(method, id))
  }
  return (
    <BottomSheet ref={sheet} title={t('Tfa.other2FAOptions.title')} isInsideModal={scope === 'step_up'}>
      <TfaMethodListPanel
        tfaOptions={getOtherMethods(main, { currentMethod, usesMasterKey })}
        tfaMasterOptions={masterKeys}
        currentTfaId={currentId}
        selectTFA={choose}
        translations={{
          listLabels: {
            google_auth_hotp: t('Tfa.tfaOptions.google_auth_hotp'),
            google_auth_totp: t('Tfa.tfaOptions.google_auth_totp'),
            masterKey: t('Tfa.tfaOptions.masterKey'),
            password: t('Tfa.tfaOptions.password'),
            webauthn: t('Tfa.tfaOptions.webauthn'),
            yubikey: t('Tfa.tfaOptions.yubikey'),
          },
        }}
      />
    </BottomSheet>
  )
}
