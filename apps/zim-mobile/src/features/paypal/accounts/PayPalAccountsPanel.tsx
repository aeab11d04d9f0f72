import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { BottomSheet, useBottomSheetRef } from '@veltra/common-components/bottom-sheet'
import { Button } from '@veltra/design/button'
import { Layout } from '@veltra/design/layout'
import { PayPalAccountSelectButton } from '@veltra/funding/components/PayPalAccountSelectButton'
import { activePayPalAccountsSelector } from '@veltra/funding/payPal/selectors'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'

/** From which account a deposit comes. */
export const PayPalAccountsPanel = () => {
  const { t } = useTranslation()
  const { assetId } = useParams<Routes.PayPalAccountsPanel>()
  const accounts = useSelector(activePayPalAccountsSelector)
  const { navigate } = useNavigation()
  const sheet = useBottomSheetRef()

  const choose = (accountId: string) => {
    trackEvent('PayPal: Account selected', { accountId })
    navigate(Routes.PayPalInputAmount, { assetId, accountId })
  }
  const manage = () => {
    trackEvent('PayPal: Manage accounts')
    sheet.current?.leadTo(Routes.PayPalManageAccounts, { assetId })
  }
  return (
    <BottomSheet
      ref={sheet}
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
