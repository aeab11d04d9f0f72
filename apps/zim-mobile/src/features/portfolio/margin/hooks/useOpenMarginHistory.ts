import { useEffect } from 'react'
import { useDispatch } from 'react-redux'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { clearAllLedgerEntries, setLedgerTypeFilter } from '@veltra/portfolio/ledger/actions'

/** Leads to what has happened on margin. Other pages find the history without that filter. */
export const useOpenMarginHistory = () => {
  const dispatch = useDispatch()
  const { navigate } = useNavigation()
  useEffect(() => () => void dispatch(clearAllLedgerEntries()), [dispatch])
  return () => {
    dispatch(clearAllLedgerEntries())
    dispatch(setLedgerTypeFilter('margin'))
    navigate(Routes.PortfolioHistory, {})
  }
}
