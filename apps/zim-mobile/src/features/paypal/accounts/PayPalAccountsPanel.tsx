import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { BottomSheet } from '@veltra/common-components/bottom-sheet'
import { onFloatingPanelDismiss } from '@veltra/common-components/floating-panel'
import { Button } from '@veltra/design/button'
import { Layout } from '@veltra/design/layout'
import { PayPalAccountSelectButton } from '@veltra/funding/components/PayPalAccountSelectButton'
import { activePayPalAccountsSelector } from '@veltra/funding/payPal/selectors'
import { navigationService } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'

/** From which account a deposit comes. */
export const PayPalAccountsPanel = () => {
  const { t } = useTranslation()
  const { assetId } = useParams<Routes.PayPalAccountsPanel>()
  const accounts = useSelector(activePayPalAccountsSelector)
  const { navigate, goBack: back } = useNavigation()

  const choose = (accountId: string) => {
    trackEvent('PayPal: Account selected', { accountId })
    navigate(Routes.PayPalInputAmount, { assetId, accountId })
  }
  const manage = () => {
    trackEvent('PayPal: Manage accounts')
    back()
    onFloatingPanelDismiss(() => navigationService.navigate(Routes.PayPalManageAccounts, { assetId }))
  }
  return (
    <BottomSheet
      title={t('Funding.depositFrom')}
      footer={<Button emphasis="none" text={t('Shared.manageAccounts')} onPress={manage} />}
    >
      <Layout gap={3}>
        {accounts.map(({ account_id, name }) => (
          <PayPalAccountSelectButton key={account_id} accountId={account_id} name={name} onPress={choose} />
        ))}
      </Layout>
    </BottomSheet>
  )
}
