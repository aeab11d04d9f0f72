import { useTranslation } from 'react-i18next'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { CircleIcon } from '@veltra/design/circle-icon'
import { CloseCircle } from '@veltra/design/icons/CloseCircle'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { AccountSectionItem } from '@veltra/user-account/rows/AccountSectionItem'

interface CloseAccountButtonProps {
  hasSettingsLockEnabled: boolean
}

export const CloseAccountButton = ({ hasSettingsLockEnabled }: CloseAccountButtonProps) => {
  const { t } = useTranslation()
  const { navigate } = useNavigation()
  const close = () => {
    trackEvent('Onboarding - Account Details: Close account')
    navigate(Routes.Onboarding, { screen: 'AccountClosure' })
  }
  return (
    <AccountSectionItem
      isLastItem
      left={<CircleIcon icon={CloseCircle} tone="negative" />}
      title={t('Account.settings.accountDetails.closeAccount')}
      titleType="label1"
      onPress={hasSettingsLockEnabled ? undefined : close}
    />
  )
}
