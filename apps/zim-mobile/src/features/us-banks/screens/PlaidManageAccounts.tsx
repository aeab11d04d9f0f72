import { useTranslation } from 'react-i18next'
import { Button } from '@veltra/design/button'
import { Layout } from '@veltra/design/layout'
import { Screen } from '@veltra/design/screen'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { Account } from '../components/Account'
import { useManagedBanks } from '../hooks/useManagedBanks'

/** All linked banks. */
export const PlaidManageAccounts = () => {
  const { t } = useTranslation()
  const { goBack } = useNavigation()
  const { active, needingUpdate, disabledBankIds, add, edit, renew, remove } = useManagedBanks()
  return (
    <Screen
      scrollable
      header={
        <Screen.NavBar
          title={t('Shared.manageYourAccounts')}
          subtitle={t('Funding.deposit')}
          onBack={goBack}
        />
      }
      footer={
        <Button
          spacingHorizontal={5}
          emphasis="medium"
          text={t('Funding.plaid.addNewAccount')}
          onPress={add}
        />
      }
    >
      <Screen.ScrollView>
        <Layout gap={5} spacing={5}>
          {[...active, ...needingUpdate].map(bank => (
            <Account
              key={bank.item_id}
              bank={bank}
              disabled={disabledBankIds.includes(bank.institution_id)}
              onEdit={edit}
              onDelete={remove}
              {...(needingUpdate.includes(bank) && { authorizationExpired: true, onReauthorize: renew })}
            />
          ))}
        </Layout>
      </Screen.ScrollView>
    </Screen>
  )
}
