import { navigationService } from '@veltra/navigation/navigationService'
import type { ParamsOf } from '@veltra/navigation/RouteParams'
import { Routes } from '@veltra/navigation/Routes'

// The user hears that they have paid wherever they are by then.

/** The details of the deposit may lie above the payment, and would hide that it is done. */
export const closeAbovePayment = (payment: ParamsOf<Routes.PlaidLoading>) => {
  if (navigationService.isRouteInState(Routes.PlaidLoading)) {
    navigationService.navigate(Routes.PlaidLoading, payment)
  }
}

/** For who has left the payment meanwhile. */
export const showPaid = (paid: ParamsOf<Routes.PlaidDepositSuccess>) =>
  navigationService.navigate(Routes.Funding, { screen: Routes.PlaidDepositSuccess, params: paid })
