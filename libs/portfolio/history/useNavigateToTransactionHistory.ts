import { useDispatch } from 'react-redux'
import { clearAllLedgerEntries, setLedgerAssetsFilter } from '../ledger/actions'
import { openTransactionHistory } from './openTransactionHistory'

/** Gives what leaves a flow for the history of an asset, or of all. */
export const useNavigateToTransactionHistory = (assetId?: string) => {
  const dispatch = useDispatch()
  return () => {
    // A type that was chosen earlier would hide what the flow has just begun.
    dispatch(clearAllLedgerEntries())
    dispatch(setLedgerAssetsFilter(assetId ? [assetId] : []))
    openTransactionHistory(assetId)
  }
}
