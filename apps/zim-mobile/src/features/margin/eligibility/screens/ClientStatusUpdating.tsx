import { useTranslation } from 'react-i18next'
import { BottomSheet } from '@veltra/common-components/bottom-sheet'
import { Text } from '@veltra/design/text'

const TEXTS = 'Account.settings.clientCertification.updatingStatusPanel'

/** A certification that was just given has yet to raise the limit. */
export const ClientStatusUpdating = () => {
  const { t } = useTranslation()
  return (
    <BottomSheet title={t(`${TEXTS}.title`)}>
      <Text type="body2" textAlign="center">
        {t(`${TEXTS}.description`)}
      </Text>
    </BottomSheet>
  )
}
