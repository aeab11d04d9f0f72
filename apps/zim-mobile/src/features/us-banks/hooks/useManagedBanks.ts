import { useEffect } from 'react'
import { useTranslation } from 'react-i18next'
import { useDispatch, useSelector } from 'react-redux'
import type { PlaidBank } from '@veltra/api/operations/linkedAccountRecords'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { useLinkFirstAccountAnew } from '@veltra/funding/flow/useLinkFirstAccountAnew'
import { setSelectedBankAccountIds } from '@veltra/funding/plaidUS/actions'
import { findPlaidBankByItemId, hasPlaidAccountsSelector } from '@veltra/funding/plaidUS/selectors'
import { usePlaidBanks } from '@veltra/funding/plaidUS/usePlaidBanks'
import { usePlaidErrorHandler } from '@veltra/funding/plaidUS/usePlaidErrorHandler'
import { usePlaidExceededAccountLimits } from '@veltra/funding/plaidUS/usePlaidExceededAccountLimits'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'
import { useWhenInFront } from '@veltra/navigation/useWhenInFront'
import { showDialog } from '@veltra/platform/dialogs'
import { useRenewConnection } from './useRenewConnection'

const context = 'manage-accounts-page'

/** The linked banks, and what can be done with each. */
export const useManagedBanks = () => {
  const { t } = useTranslation()
  const dispatch = useDispatch()
  const { navigate } = useNavigation()
  const params = useParams<Routes.PlaidManageAccounts>()
  const { assetId } = params
  const { limitExceeded, showLimitExceededAlert } = usePlaidExceededAccountLimits({ assetId, context })
  const renewal = useRenewConnection({ context, params })
  const whenInFront = useWhenInFront()
  const showError = usePlaidErrorHandler()

  const hasBanks = useSelector(hasPlaidAccountsSelector)
  useEffect(() => {
    if (!hasBanks) dispatch(setSelectedBankAccountIds())
  }, [dispatch, hasBanks])
  useLinkFirstAccountAnew(hasBanks, {
    name: Routes.PlaidBankConnect,
    params: { ...params, context: 'add-first-bank' },
  })

  const trackBank = (event: string, bank?: PlaidBank, more?: object) =>
    trackEvent(event, {
      assetId,
      institutionId: bank?.institution_id,
      institutionName: bank?.institution_name,
      ...more,
    })
  const { banksByStatus, deleteAccount, disabledBankIds } = usePlaidBanks({
    handlePlaidError: async failure => {
      if (await whenInFront()) showError(failure)
    },
    onDeleteAccount: bank =>
      trackBank('Plaid: Delete successful', bank, { accountsCount: bank.accounts.length }),
  })

  return {
    active: banksByStatus?.active ?? [],
    needingUpdate: banksByStatus?.needs_update ?? [],
    disabledBankIds,
    add: () => {
      trackEvent('Plaid: Add new bank account', { context })
      if (limitExceeded) showLimitExceededAlert()
      else navigate(Routes.PlaidBankConnect, { ...params, context: 'add-another-account' })
    },
    edit: (itemId: string) => {
      trackBank('Plaid: Edit bank accounts', findPlaidBankByItemId(banksByStatus, itemId))
      navigate(Routes.PlaidBankConnecting, { ...params, context: 'edit-account', itemId })
    },
    renew: (itemId: string) => {
      renewal.track(itemId)
      renewal.open(itemId)
    },
    remove: (bank: PlaidBank) =>
      void showDialog({
        title: t('Funding.plaid.deleteAccount.title'),
        message: t('Funding.plaid.deleteAccount.description'),
        buttons: [
          {
            text: t('Shared.cancel'),
            style: 'cancel',
            onPress: () => trackBank('Plaid: Delete cancelled', bank),
          },
          {
            text: t('Shared.remove'),
            style: 'destructive',
            onPress: () => {
              trackBank('Plaid: Delete bank account', bank)
              void deleteAccount(bank)
            },
          },
        ],
      }),
  }
}
