import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useNavigateToTransactionHistory } from '@veltra/portfolio/history/useNavigateToTransactionHistory'

/** Where the screens with an address or an invoice lead: to the start of the app, and to the history of the asset. */
export const useLeaveDeposit = (assetId: string) => {
  const { navigate } = useNavigation()
  const showHistory = useNavigateToTransactionHistory(assetId)
  return {
    onClose: () => {
      navigate(Routes.Root)
      trackEvent('Crypto Deposits - Address View Closed', { assetId })
    },
    onTransactionHistoryPress: () => {
      showHistory()
      trackEvent('Crypto Deposits - View History Opened', { assetId })
    },
  }
}
