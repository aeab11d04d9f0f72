import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import { UnseenTitle } from '@veltra/design/screen/UnseenTitle'
import { PortfolioEmptyState } from '../components/PortfolioEmptyState'
import { PortfolioScreen } from './PortfolioScreen'

/** Where the tab of the balances starts. */
export const BalancesScreen = () => {
  const { t } = useTranslation()
  return (
    <>
      <UnseenTitle>{t('Tabs.Balances')}</UnseenTitle>
      {useSelector(isAuthenticatedSelector) ? <PortfolioScreen /> : <PortfolioEmptyState />}
    </>
  )
}
