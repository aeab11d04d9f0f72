import { useTranslation } from 'react-i18next'
import { useOpenSupportPressHandler } from '@veltra/support/useOpenSupportPressHandler'
import { useVerifyButton } from '@veltra/onboarding/useVerifyButton'
import { PanelTemplate } from '../../components/PanelTemplate'

const TEXTS = 'marginEligibilityDeclaration.panels'

export const MarginEligibilityApprovedPanel = () => {
  const { t } = useTranslation()
  return <PanelTemplate title={t(`${TEXTS}.title`)} subtitle={t(`${TEXTS}.approvedSubtitle`)} />
}

export const MarginEligibilityRejectedPanel = () => {
  const { t } = useTranslation()
  return (
    <PanelTemplate
      title={t(`${TEXTS}.title`)}
      subtitle={t(`${TEXTS}.rejectedSubtitle`)}
      primaryButtonTitle={t(`${TEXTS}.rejectedButtonText`)}
      onPrimaryButtonPress={useOpenSupportPressHandler().handlePress}
    />
  )
}

export const NotVerifiedForMarginElibilityPanel = () => {
  const { t } = useTranslation()
  const { buttonTitle, onVerifyPress } = useVerifyButton()
  return (
    <PanelTemplate
      title={t(`${TEXTS}.notVerifiedTitle`)}
      subtitle={t(`${TEXTS}.notVerifiedSubtitle`)}
      primaryButtonTitle={t(buttonTitle)}
      onPrimaryButtonPress={onVerifyPress}
      secondaryButtonTitle={t(`${TEXTS}.verifyLaterButtonTitle`)}
    />
  )
}
