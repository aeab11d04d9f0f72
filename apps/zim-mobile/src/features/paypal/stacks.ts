import type { Feature } from '@veltra/navigation/Feature'
import { PanelLayout } from '@veltra/navigation/layouts'
import { lazyScreen } from '@veltra/navigation/lazyScreen'
import { Routes } from '@veltra/navigation/Routes'

const PayPalBankConnect = lazyScreen(() =>
  import('./linking/PayPalBankConnect').then(m => m.PayPalBankConnect),
)
const PayPalConnecting = lazyScreen(() => import('./linking/PayPalConnecting').then(m => m.PayPalConnecting))
const PayPalConnectionFinishing = lazyScreen(() =>
  import('./linking/PayPalConnectionFinishing').then(m => m.PayPalConnectionFinishing),
)
const PayPalError = lazyScreen(() => import('./PayPalError').then(m => m.PayPalError))
const PayPalManageAccounts = lazyScreen(() =>
  import('./accounts/PayPalManageAccounts').then(m => m.PayPalManageAccounts),
)
const PayPalAccountsPanel = lazyScreen(() =>
  import('./accounts/PayPalAccountsPanel').then(m => m.PayPalAccountsPanel),
)
const PayPalInputAmount = lazyScreen(() =>
  import('./deposit/PayPalInputAmount').then(m => m.PayPalInputAmount),
)
const PayPalDepositSuccess = lazyScreen(() =>
  import('./deposit/PayPalDepositSuccess').then(m => m.PayPalDepositSuccess),
)
const PayPalConfirmDeposit = lazyScreen(
  () => import('./deposit/PayPalConfirmDeposit').then(m => m.PayPalConfirmDeposit),
  [PayPalDepositSuccess, PayPalError],
)

/** The screens of this feature, by the stack of the app that holds them. */
export const screens: Feature['screens'] = {
  funding: [
    [Routes.PayPalConnect, PayPalBankConnect],
    [Routes.PayPalConnecting, PayPalConnecting],
    [Routes.PayPalConnectionFinishing, PayPalConnectionFinishing],
    [Routes.PayPalError, PayPalError],
    [Routes.PayPalManageAccounts, PayPalManageAccounts],
    [Routes.PayPalInputAmount, PayPalInputAmount],
    [Routes.PayPalConfirmDeposit, PayPalConfirmDeposit],
    [Routes.PayPalDepositSuccess, PayPalDepositSuccess],
  ],
  // Opened within the flow, which it must not close.
  root: [[Routes.PayPalAccountsPanel, PayPalAccountsPanel, PanelLayout]],
}
