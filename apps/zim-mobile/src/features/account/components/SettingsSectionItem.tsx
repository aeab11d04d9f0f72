import { useTranslation } from 'react-i18next'
import { CircleIcon } from '@veltra/design/circle-icon'
import { Settings } from '@veltra/design/icons/Settings'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { AccountSectionItem } from '@veltra/user-account/rows/AccountSectionItem'

export const SettingsSectionItem = () => {
  const { t } = useTranslation()
  const { navigate } = useNavigation()
  return (
    <AccountSectionItem
      isLastItem
      left={<CircleIcon icon={Settings} />}
      title={t('Account.settings.title')}
      onPress={() => navigate(Routes.Settings)}
    />
  )
}
