import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { CircleIcon } from '@veltra/design/circle-icon'
import { Eye } from '@veltra/design/icons/Eye'
import { Text } from '@veltra/design/text'
import { isSMv2EnabledSelector, marginIsMarginActiveSelector } from '@veltra/margin/account/selectors'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { AccountSectionItem } from '@veltra/user-account/rows/AccountSectionItem'

/** Leads to the settings of the margin account, where there are any. */
export const MarginTradingStatus = () => {
  const { t } = useTranslation()
  const { navigate } = useNavigation()
  const isActive = useSelector(marginIsMarginActiveSelector)
  if (!useSelector(isSMv2EnabledSelector)) return null
  return (
    <AccountSectionItem
      left={<CircleIcon icon={Eye} />}
      title={t('Account.settings.accountDetails.items.marginTrading')}
      right={
        <Text type="body2" tone="neutral">
          {t(`Account.settings.marginTrading.${isActive ? 'on' : 'off'}`)}
        </Text>
      }
      onPress={() => navigate(Routes.MarginTradingMain)}
    />
  )
}
