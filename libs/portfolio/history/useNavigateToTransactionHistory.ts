import { useDispatch } from 'react-redux'
import { setLedgerAssetsFilter } from '../ledger/actions'
import { openTransactionHistory } from './openTransactionHistory'

/** Gives what leaves a flow for the history of an asset, or of all. */
export const useNavigateToTransactionHistory = (assetId?: string) => {
  const dispatch = useDispatch()
  return () => {
    dispatch(setLedgerAssetsFilter(assetId ? [assetId] : []))
    openTransactionHistory(assetId)
  }
}
