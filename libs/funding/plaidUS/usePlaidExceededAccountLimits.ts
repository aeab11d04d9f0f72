import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { showDialog } from '@veltra/platform/dialogs'
import { plaidLimitsSelector } from './selectors'

interface AccountLimits {
  assetId: string
  context: 'accounts-panel' | 'manage-accounts-page'
}

/** Whether the user can link no further bank account, and what tells them so. */
export const usePlaidExceededAccountLimits = ({ assetId, context }: AccountLimits) => {
  const { t } = useTranslation()
  const { navigate, leadOn } = useNavigation()
  const { used = 0, max = 0 } = useSelector(plaidLimitsSelector)?.accountLimits?.concurrent ?? {}

  const manageAccounts = () => leadOn(() => navigate(Routes.PlaidManageAccounts, { assetId }))

  return {
    limitExceeded: used >= max,
    showLimitExceededAlert: () => {
      trackEvent('Plaid: Connection limit reached', { context })
      void showDialog({
        title: t('Funding.plaid.accountLimitReached.title'),
        message: t('Funding.plaid.accountLimitReached.description'),
        buttons: [
          { text: t('Shared.ok') },
          { text: t('Funding.plaid.accountLimitReached.manage'), onPress: manageAccounts },
        ],
      })
    },
  }
}
