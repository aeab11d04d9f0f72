import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { hidePortfolioBalancesSelector } from '@veltra/app-shared/appState/selectors'
import { Switch } from '@veltra/design/switch'
import { usePortfolioPressableValue } from '@veltra/portfolio/hooks/usePortfolioPressableValue'
import { AccountSectionItem } from '@veltra/user-account/rows/AccountSectionItem'

/** Others who see the screen learn nothing of what the user owns. */
export const HidePortfolioBalancesSectionItem = () => {
  const { t } = useTranslation()
  const isHidden = useSelector(hidePortfolioBalancesSelector)
  const { togglePortfolioBalancesVisibility } = usePortfolioPressableValue({
    trackEventLocation: 'Account page',
  })
  return (
    <AccountSectionItem
      title={t('Account.settings.hidePortfolioBalances')}
      right={
        <Switch
          selected={isHidden}
          onChange={togglePortfolioBalancesVisibility}
          accessibilityLabel={t(`Account.settings.balancesSwitch.${isHidden ? 'disable' : 'enable'}`)}
        />
      }
    />
  )
}
