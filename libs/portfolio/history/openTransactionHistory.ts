import { navigationService, showStart } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'

/** Leaves a flow for the history, also from a notice that outlasts the flow. */
export const openTransactionHistory = (assetId?: string) => {
  // Once the page was loaded anew, the flow is all that is open.
  if (navigationService.isRouteInState(Routes.Root)) navigationService.popToTop()
  else showStart()
  navigationService.navigate(Routes.PortfolioHistory, { assetId, defaultTab: 'spot' })
}
