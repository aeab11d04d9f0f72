import { useAndroidBackButton } from '@veltra/app-shared/hooks/useAndroidBackButton'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'

/** Gives what leads from a transfer that is done to the balance of its currency. Android's back button does the same. */
export const useShowBalance = (assetId: string) => {
  const { navigate } = useNavigation()
  const showBalance = () => {
    navigate(Routes.PortfolioAsset, { assetId, isFiat: true })
    return true
  }
  useAndroidBackButton(showBalance)
  return showBalance
}
