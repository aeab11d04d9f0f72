import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { Info } from '@veltra/design/icons/Info'
import { Notification } from '@veltra/design/notification'
import { FoundationText } from '@veltra/design/text'
import { isStarterTierSelector } from '@veltra/onboarding/state/tierSelectors'
import { useVerifyButton } from '@veltra/onboarding/useVerifyButton'

/** Who is verified only in part can stake, and not opt in. */
export const StakingVerificationGatesBanner = () => {
  const { t } = useTranslation()
  const { buttonTitle, onVerifyPress } = useVerifyButton()
  if (!useSelector(isStarterTierSelector)) return null
  return (
    <Notification
      tone="info"
      icon={Info}
      spacingHorizontal={5}
      spacingBottom={4}
      renderTextWithLink={type => (
        <>
          {t('ONBOARDING.STAKING_ADDITIONAL_VERIFICATION.OFF_CHAIN_TITLE')}{' '}
          <FoundationText type={type} accessibilityRole="link" onPress={onVerifyPress}>
            {t(buttonTitle)}
          </FoundationText>
        </>
      )}
    />
  )
}
