import type { Feature } from '@veltra/navigation/Feature'
import { PanelLayout } from '@veltra/navigation/layouts'
import { lazyScreen } from '@veltra/navigation/lazyScreen'
import { Routes } from '@veltra/navigation/Routes'

const PlaidBankSelect = lazyScreen(() => import('./banks/PlaidBankSelect').then(m => m.PlaidBankSelect))
const PlaidDepositSuccess = lazyScreen(() =>
  import('@veltra/funding/results/PlaidDepositSuccess').then(m => m.PlaidDepositSuccess),
)
const PlaidDepositError = lazyScreen(() =>
  import('@veltra/funding/results/PlaidDepositError').then(m => m.PlaidDepositError),
)
const PlaidConfirmation = lazyScreen(
  () => import('./review/PlaidConfirmation').then(m => m.PlaidConfirmation),
  [PlaidDepositError],
)
const PlaidLoading = lazyScreen(
  () => import('./payment/PlaidLoading').then(m => m.PlaidLoading),
  [PlaidDepositSuccess, PlaidDepositError],
)
const WhatIsPlaid = lazyScreen(() => import('./info/WhatIsPlaid').then(m => m.WhatIsPlaid))
const PlaidSepaTypePanel = lazyScreen(() =>
  import('./info/PlaidSepaTypePanel').then(m => m.PlaidSepaTypePanel),
)

/** The screens of this feature, by the stack of the app that holds them. */
export const screens: Feature['screens'] = {
  funding: [
    [Routes.PlaidBankSelect, PlaidBankSelect],
    [Routes.PlaidConfirmation, PlaidConfirmation],
    [Routes.PlaidLoading, PlaidLoading],
    [Routes.PlaidDepositSuccess, PlaidDepositSuccess],
    [Routes.PlaidDepositError, PlaidDepositError],
    [Routes.WhatIsPlaid, WhatIsPlaid],
  ],
  root: [[Routes.PlaidSepaTypePanel, PlaidSepaTypePanel, PanelLayout]],
}
