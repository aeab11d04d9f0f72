import { navigationService } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'

/** Leaves a flow for the history, also from a notice that outlasts the flow. */
export const openTransactionHistory = (assetId?: string) => {
  navigationService.navigate(Routes.Root)
  navigationService.navigate(Routes.PortfolioHistory, { assetId, defaultTab: 'spot' })
}
