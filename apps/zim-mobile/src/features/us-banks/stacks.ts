import type { Feature } from '@veltra/navigation/Feature'
import { lazyScreen } from '@veltra/navigation/lazyScreen'
import { Routes } from '@veltra/navigation/Routes'

const PlaidDepositSuccess = lazyScreen(() =>
  import('@veltra/funding/results/PlaidDepositSuccess').then(m => m.PlaidDepositSuccess),
)
const PlaidNewDepositError = lazyScreen(() =>
  import('@veltra/funding/results/PlaidNewDepositError').then(m => m.PlaidNewDepositError),
)

/** The screens of this feature, by the stack of the app that holds them. */
export const screens: Feature['screens'] = {
  funding: [
    [Routes.PlaidNewDepositSuccess, PlaidDepositSuccess],
    [Routes.PlaidNewDepositError, PlaidNewDepositError],
  ],
}
