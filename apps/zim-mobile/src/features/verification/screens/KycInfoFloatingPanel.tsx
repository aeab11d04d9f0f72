import { useTranslation } from 'react-i18next'
import { BottomSheet } from '@veltra/common-components/bottom-sheet'
import { Text } from '@veltra/design/text'
import { useKycCoolOff } from '@veltra/onboarding/ukFinProm/useKycCoolOff'

/** Says how long a new account in the United Kingdom has to wait before it may trade. */
export const KycInfoFloatingPanel = () => {
  const { t } = useTranslation()
  const remainingTime = useKycCoolOff()
  return (
    <BottomSheet title={t('ONBOARDING.KYC_FLOW.RESUME_IN_REMAINING_TIME', { remainingTime })}>
      <Text type="body2" tone="neutral" textAlign="center">
        {t('ONBOARDING.KYC_FLOW.RESUME_IN_24H_COOL_OFF_TEXT')}
      </Text>
    </BottomSheet>
  )
}
