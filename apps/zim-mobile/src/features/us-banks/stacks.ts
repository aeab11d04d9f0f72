import type { Feature } from '@veltra/navigation/Feature'
import { PanelLayout } from '@veltra/navigation/layouts'
import { lazyScreen } from '@veltra/navigation/lazyScreen'
import { Routes } from '@veltra/navigation/Routes'

const PlaidBankConnect = lazyScreen(() => import('./screens/PlaidBankConnect').then(m => m.PlaidBankConnect))
const PlaidBankConnectTerms = lazyScreen(() =>
  import('./screens/PlaidBankConnectTerms').then(m => m.PlaidBankConnectTerms),
)
const PlaidBankConnecting = lazyScreen(() =>
  import('./screens/PlaidBankConnecting').then(m => m.PlaidBankConnecting),
)
const PlaidBankConnectionFinishing = lazyScreen(() =>
  import('./screens/PlaidBankConnectionFinishing').then(m => m.PlaidBankConnectionFinishing),
)
const PlaidBankAccountsPanel = lazyScreen(() =>
  import('./screens/PlaidBankAccountsPanel').then(m => m.PlaidBankAccountsPanel),
)
const PlaidManageAccounts = lazyScreen(() =>
  import('./screens/PlaidManageAccounts').then(m => m.PlaidManageAccounts),
)
const PlaidInputAmount = lazyScreen(() => import('./screens/PlaidInputAmount').then(m => m.PlaidInputAmount))
const PlaidDepositSuccess = lazyScreen(() =>
  import('@veltra/funding/results/PlaidDepositSuccess').then(m => m.PlaidDepositSuccess),
)
const PlaidNewDepositError = lazyScreen(() =>
  import('@veltra/funding/results/PlaidNewDepositError').then(m => m.PlaidNewDepositError),
)
const PlaidConfirmDeposit = lazyScreen(
  () => import('./screens/PlaidConfirmDeposit').then(m => m.PlaidConfirmDeposit),
  [PlaidDepositSuccess, PlaidNewDepositError],
)

/** The screens of this feature, by the stack of the app that holds them. */
export const screens: Feature['screens'] = {
  funding: [
    [Routes.PlaidBankConnect, PlaidBankConnect],
    [Routes.PlaidBankConnectTerms, PlaidBankConnectTerms],
    [Routes.PlaidBankConnecting, PlaidBankConnecting],
    [Routes.PlaidBankConnectonFinishing, PlaidBankConnectionFinishing],
    [Routes.PlaidManageAccounts, PlaidManageAccounts],
    [Routes.PlaidInputAmount, PlaidInputAmount],
    [Routes.PlaidConfirmDeposit, PlaidConfirmDeposit],
    [Routes.PlaidNewDepositSuccess, PlaidDepositSuccess],
    [Routes.PlaidNewDepositError, PlaidNewDepositError],
  ],
  root: [[Routes.PlaidBankAccountsPanel, PlaidBankAccountsPanel, PanelLayout]],
}
