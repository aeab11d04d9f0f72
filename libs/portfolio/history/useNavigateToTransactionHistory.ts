import { useDispatch } from 'react-redux'
import { navigationService } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { setLedgerAssetsFilter } from '../ledger/actions'

/** Gives what leaves a flow for the history of an asset, or of all. */
export const useNavigateToTransactionHistory = (assetId?: string) => {
  const dispatch = useDispatch()
  return () => {
    dispatch(setLedgerAssetsFilter(assetId ? [assetId] : []))
    navigationService.popToTop()
    navigationService.navigate(Routes.PortfolioHistory, { assetId, defaultTab: 'spot' })
  }
}
