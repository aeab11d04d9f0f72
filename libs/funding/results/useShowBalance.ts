import { useAndroidBackButton } from '@veltra/app-shared/hooks/useAndroidBackButton'
import { navigationService } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'

/** Gives what leads from a transfer that is done to the balance of its currency. Android's back button does the same. */
export const useShowBalance = (assetId: string) => {
  const showBalance = () => {
    navigationService.navigate(Routes.PortfolioAsset, { assetId, isFiat: true })
    return true
  }
  useAndroidBackButton(showBalance)
  return showBalance
}
