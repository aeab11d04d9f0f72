import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { deviceIdentity } from '@veltra/app-shared/deviceIdentity'
import { recordError } from '@veltra/app-shared/recordError'
import { ToastService } from '@veltra/common-components/toast/ToastService'
import { setClipboardText } from '@veltra/platform/clipboard'
import { userHashSelector } from '@veltra/user-account/identity'
import { DebugRow } from './DebugRow'

/** By which other services know the user and the device. */
export const IdentifierList = () => {
  const { t } = useTranslation()
  const userHash = useSelector(userHashSelector)
  const copy = (hash: string) => ({
    text: 'Copy',
    onPress: () =>
      void setClipboardText(hash).then(() => ToastService.show({ title: t('Shared.copied') }), recordError),
  })
  return (
    <>
      {!!userHash && <DebugRow label="User ID Hash" value={copy(userHash)} />}
      <DebugRow label="Device ID Hash" value={copy(deviceIdentity.deviceIdHash)} />
    </>
  )
}
