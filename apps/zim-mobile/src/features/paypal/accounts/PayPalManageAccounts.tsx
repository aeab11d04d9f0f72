import { useTranslation } from 'react-i18next'
import { Layout } from '@veltra/design/layout'
import { Screen } from '@veltra/design/screen'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { PayPalAccount } from './PayPalAccount'
import { usePayPalAccounts } from './usePayPalAccounts'

/** The linked accounts, which the user can remove. */
export const PayPalManageAccounts = () => {
  const { t } = useTranslation()
  const { goBack: back } = useNavigation()
  const { accounts, isRemoving, remove } = usePayPalAccounts()
  return (
    <Screen
      scrollable
      header={
        <Screen.NavBar title={t('Shared.manageYourAccounts')} subtitle={t('Funding.deposit')} onBack={back} />
      }
    >
      <Screen.ScrollView>
        <Layout gap={3} spacing={5}>
          {accounts.map(({ account_id, name }) => (
            <PayPalAccount
              key={account_id}
              accountId={account_id}
              name={name}
              onDelete={remove}
              disabled={isRemoving}
            />
          ))}
        </Layout>
      </Screen.ScrollView>
    </Screen>
  )
}
