import { useTranslation } from 'react-i18next'
import { useDispatch, useSelector } from 'react-redux'
import type { PlaidBank } from '@veltra/api/operations/linkedAccountRecords'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { BottomSheet, useBottomSheetRef } from '@veltra/common-components/bottom-sheet'
import { Button } from '@veltra/design/button'
import { Layout } from '@veltra/design/layout'
import { BankRequiresReauthorizationBanner } from '@veltra/funding/components/BankRequiresReauthorizationBanner'
import { setSelectedBankAccountIds } from '@veltra/funding/plaidUS/actions'
import { allPlaidBanksSelector } from '@veltra/funding/plaidUS/selectors'
import { usePlaidExceededAccountLimits } from '@veltra/funding/plaidUS/usePlaidExceededAccountLimits'
import { Routes } from '@veltra/navigation/Routes'
import { useParams } from '@veltra/navigation/useParams'
import { BankAccountCard } from '../components/BankAccountCard'
import { useRenewConnection } from '../hooks/useRenewConnection'

const context = 'accounts-panel'

/** The accounts at linked banks, one of which pays. */
export const PlaidBankAccountsPanel = () => {
  const { t } = useTranslation()
  const dispatch = useDispatch()
  const sheet = useBottomSheetRef()
  const params = useParams<Routes.PlaidBankAccountsPanel>()
  const { assetId } = params
  const banks = useSelector(allPlaidBanksSelector)
  const renewal = useRenewConnection({ context, params })
  const { limitExceeded, showLimitExceededAlert } = usePlaidExceededAccountLimits({ assetId, context })

  const choose = ({ institution_id, institution_name }: PlaidBank, accountId: string) => {
    trackEvent('Plaid: Bank account selected', {
      institutionId: institution_id,
      institutionName: institution_name,
    })
    dispatch(setSelectedBankAccountIds(institution_id, accountId))
    void sheet.current?.dismiss()
  }
  const renew = (itemId: string) => {
    renewal.track(itemId)
    sheet.current?.leadOn(() => renewal.open(itemId))
  }
  const add = () => {
    trackEvent('Plaid: Add new bank account', { context })
    if (limitExceeded) return showLimitExceededAlert()
    sheet.current?.leadTo(Routes.PlaidBankConnect, { assetId, context: 'add-another-account' })
  }
  const manage = () => {
    trackEvent('Plaid: Manage accounts')
    sheet.current?.leadTo(Routes.PlaidManageAccounts, { assetId })
  }
  return (
    <BottomSheet
      ref={sheet}
      title={t('Funding.depositFrom')}
      footer={
        <Layout gap={3}>
          <Button text={t('Funding.plaid.addNewAccount')} onPress={add} />
          <Button emphasis="medium" text={t('Shared.manageAccounts')} onPress={manage} />
        </Layout>
      }
    >
      <Layout gap={4}>
        {banks.map(bank => (
          <Layout key={bank.item_id} gap={3}>
            {bank.accounts.map(account => (
              <BankAccountCard
                key={account.account_id}
                bank={bank}
                account={account}
                onPress={() => choose(bank, account.account_id)}
              />
            ))}
            {bank.status === 'needs_update' && (
              <BankRequiresReauthorizationBanner
                name={bank.institution_name}
                itemId={bank.item_id}
                onReauthorizePress={renew}
              />
            )}
          </Layout>
        ))}
      </Layout>
    </BottomSheet>
  )
}
